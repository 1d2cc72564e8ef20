namespace Game.Player;

/// <summary>What follows from the player's record and the tables together. A login may come before most tables are read.</summary>
public static class PlayerViews
{
    public static void Rebuild()
    {
        GameTableManager tables = GameTableManager.Instance;
        // A login brings the server's word on items, draws and furniture.
        tables.ItemTableWrapping();
        tables.GachaTableWrapping();
        tables.SetLobbyBGTable();
        AdManager.Instance.SetMaxCount();
        QuestManager.Instance.CreateQuestAll();
        QuestManager.Instance.CreateEventQuestRefrsh();
        LobbyBGManager.Instance.AllDataWrapping();
        tables.WrappingShopData();
        InventoryManager.Instance.ItemAllDataSetting();
        InventoryManager.Instance.CheckInvenBadge();
        UserManager.Instance.UpdateHeartTime();
    }
}
