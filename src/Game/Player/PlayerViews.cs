namespace Game.Player;

/// <summary>What follows from the player's record and the tables together. A login may come before most tables are read.</summary>
public static class PlayerViews
{
    public static void Rebuild()
    {
        AdManager.Instance.SetMaxCount();
        QuestManager.Instance.CreateQuestAll();
        LobbyBGManager.Instance.AllDataWrapping();
        GameTableManager.Instance.WrappingShopData();
        InventoryManager.Instance.ItemAllDataSetting();
        InventoryManager.Instance.CheckInvenBadge();
        UserManager.Instance.UpdateHeartTime();
    }
}
