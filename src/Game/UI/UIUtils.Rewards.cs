namespace Game.UI;

// Showing what the player has received.
public static partial class UIUtils
{
    /// <summary>Shows what was received, each kind of it, and lets helpers hatch. Nothing opens for nothing.</summary>
    public static void ShowRewardPopup(RewardItem[] rewardItems)
    {
        rewardItems = UIWindowMail.AddUp(rewardItems);
        UIRewardPopUpData received = new() { mRewards = rewardItems };
        if (rewardItems is [{ byMail: 0, itemId: var helper }] && GetItemType(helper) == ItemType.Character)
            CreateGachaResult(helper, gacha: 0, closeCallback: null);
        else if (rewardItems.Length > 1)
            UIManager.Instance.OpenModalWindow<UIRewardTallPopUp>(received);
        else if (rewardItems.Length == 1)
            UIManager.Instance.OpenModalWindow<UIRewardSinglePopUp>(received);
    }

    /// <summary>Lets a helper hatch. For one whom the player doesn't have there is nothing to see, and the caller goes on.</summary>
    /// <param name="gacha">1 when he was drawn, which has its own sounds.</param>
    public static void CreateGachaResult(int index, int gacha, Action? closeCallback)
    {
        if (InventoryManager.Instance.GetInventoryInfo<Character>(ItemType.Character, index) == null)
            closeCallback?.Invoke();
        else
            UIManager.Instance.OpenModalWindow<UIWindowGachaResult>(new UIWindowGachaResultData { mCharacterIdnex = index, mGacha = gacha != 0, mCloseCallback = closeCallback });
    }
}
