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
            UIUtils.CreateGachaResult(helper, gacha: 0, closeCallback: null);
        else if (rewardItems.Length > 1)
            UIManager.Instance.OpenModalWindow<UIRewardTallPopUp>(received);
        else if (rewardItems.Length == 1)
            UIManager.Instance.OpenModalWindow<UIRewardSinglePopUp>(received);
    }
}
