namespace Game.UI;

// Showing what the player has received.
public static partial class UIUtils
{
    /// <summary>Shows what was received, each thing of it. Nothing opens for nothing.</summary>
    public static void ShowRewardPopup(RewardItem[] rewardItems)
    {
        UIRewardPopUpData received = new() { mRewards = rewardItems };
        if (rewardItems.Length > 1)
            UIManager.Instance.OpenModalWindow<UIRewardTallPopUp>(received);
        else if (rewardItems.Length == 1)
            UIManager.Instance.OpenModalWindow<UIRewardSinglePopUp>(received);
    }

    /// <summary>Lets a helper hatch. There is no egg yet: whoever waits for it goes on.</summary>
    /// <param name="gacha">The draw that it comes from; 0 for none.</param>
    public static void CreateGachaResult(int index, int gacha, Action? closeCallback) => closeCallback?.Invoke();
}
