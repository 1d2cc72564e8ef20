namespace Game.Events;

/// <summary>A single prize of an event.</summary>
[Window(30058)]
public sealed class UIEventRewardPopup : UINoticeWindow, IGiftWindow
{
    private const string RED = "box_title_head_01";
    private const string BLUE = "box_title_head_00";
    private const int TOAST_TIME = 1;
    [SoundId] private const int GIFT_SOUND = 119;

    public Label mCount = null!;
    public Node mItemParent = null!;
    public Label mTitleLabel = null!;
    public Sprite mTitleRibbon = null!;

    private UIStandardItem? mStandardItem;
    private RewardItem mGift;
    private string mToastPopup = "";

    /// <param name="closeDelay">Seconds after which the popup closes by itself; 0 leaves that to the player.</param>
    /// <param name="toastPopup">Said when the popup has closed; empty for nothing.</param>
    public void SetItemInfo(int itemIndex, int itemCount, float closeDelay, string toastPopup)
    {
        UIEvent.Invoke<EventGoodsChange>();
        mGift = new RewardItem { itemId = itemIndex, quantity = itemCount };
        SoundManager.Instance.PlaySound(GIFT_SOUND);
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(itemIndex, isShowShadow: true);
        mCount.Text = $"x{UIUtils.GetCountComma(itemCount)}";
        mToastPopup = toastPopup;
        mTitleRibbon.Node.Active = false;
        CallOff(nameof(OnClose));
        if (closeDelay > 0)
            After(closeDelay, OnClose, nameof(OnClose));
    }

    public void SetTitle(string title, bool IsRedRibbon)
    {
        mTitleLabel.Text = title;
        mTitleRibbon.Image = IsRedRibbon ? RED : BLUE;
        mTitleRibbon.Node.Active = true;
    }

    public override void OnClose()
    {
        if (mIsClose)
            return;
        UIEvent.Invoke<EventGiftsTaken>(new GiftsTakenData([mGift], mItemParent.WorldPosition));
        CallOff(nameof(OnClose));
        if (mToastPopup != "")
            UIWindowToast.Open(mToastPopup, TOAST_TIME);
        Close();
    }

    public override bool IsKeyEscapeExcute() => true;
}
