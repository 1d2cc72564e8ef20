namespace Game.Events.Season;

/// <summary>The whole picture swings open, and there is a parcel behind it.</summary>
[Window(30098)]
public sealed class UIEventSeasonRewardPopup : UIClosableWindow
{
    private const string OPEN = "open";
    private const float OPENING_TIME = 1;

    /// <summary>The parcel; has a parameter "open".</summary>
    public Animator mAni = null!;
    public Sprite mPicture = null!;

    private RewardItem[] mRewardItem = [];

    /// <param name="picture">The sprite of the season.</param>
    public void SetItemInfo(string picture, RewardItem[] rewardItem)
    {
        mPicture.Image = picture;
        mRewardItem = rewardItem;
    }

    /// <summary>The player can't wait any longer.</summary>
    public void SetOpenAni()
    {
        mAni.Set(OPEN, true);
        After(OPENING_TIME, OnClose, nameof(OnClose));
    }

    public override void OnClose()
    {
        if (mIsClose)
            return;
        CallOff(nameof(OnClose));
        Close();
        UIManager.Instance.OpenModalWindow<UIRewardTallPopUp>(new UIRewardPopUpData { mRewards = Unpack(mRewardItem), mIsPackage = true });
    }

    public override bool IsKeyEscapeExcute() => true;

    /// <summary>A single pack is shown as what it holds.</summary>
    private static RewardItem[] Unpack(RewardItem[] received) =>
        received is [var only] && UIUtils.GetPackage(only.itemId) is { content: { Length: > 0 } content, count: { } count }
            ? [.. content.Zip(count, (item, quantity) => new RewardItem { itemId = item, quantity = (int)quantity, byMail = only.byMail })]
            : received;
}
