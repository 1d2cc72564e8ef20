namespace Game.UI;

// Showing what the player has received.
public static partial class UIUtils
{
    /// <summary>Shows what was received, each kind of it, and lets helpers hatch. Nothing opens for nothing.</summary>
    public static void ShowRewardPopup(RewardItem[] rewardItems)
    {
        rewardItems = AddUp(rewardItems);
        UIRewardPopUpData received = new() { mRewards = rewardItems };
        if (rewardItems is [{ byMail: 0, itemId: var helper }] && GetItemType(helper) == ItemType.Character)
            UIUtils.CreateGachaResult(helper, gacha: 0, closeCallback: null);
        else if (rewardItems.Length > 1)
            UIManager.Instance.OpenModalWindow<UIRewardTallPopUp>(received);
        else if (rewardItems.Length == 1)
            UIManager.Instance.OpenModalWindow<UIRewardSinglePopUp>(received);
    }

    /// <summary>Of the same thing in several letters or tasks there is one row. A helper is greeted each time.</summary>
    internal static RewardItem[] AddUp(RewardItem[] received) =>
    [
        .. received.Index()
            .GroupBy(it => (it.Item.itemId, it.Item.byMail, GetItemType(it.Item.itemId) == ItemType.Character ? it.Index : -1), it => it.Item)
            .Select(same => same.Last() with { quantity = same.Sum(item => item.quantity) }),
    ];
}
