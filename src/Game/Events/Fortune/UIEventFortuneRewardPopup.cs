namespace Game.Events.Fortune;

/// <summary>What was in a fortune cookie: a gift and a wise saying.</summary>
[Window(30064)]
public sealed class UIEventFortuneRewardPopup : UINoticeWindow
{
    [SoundId] private const int GIFT_SOUND = 119;
    private const int TEXT_BY_LETTER = 1200033;
    private const int TOAST_TIME = 1;

    public Node mItemParent = null!;
    public Label mCountLabel = null!;
    public Label mFortuneLabel = null!;

    private UIStandardItem? mStandardItem;
    private bool isByLetter;

    /// <param name="saying">The text on the slip.</param>
    /// <param name="isByLetter">Whether the gift is in the mailbox, which is said when the window closes.</param>
    public void SetItemInfo(int itemIndex, int itemCount, [TextId] int saying, bool isByLetter)
    {
        this.isByLetter = isByLetter;
        SoundManager.Instance.PlaySound(GIFT_SOUND);
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(itemIndex, isShowShadow: true);
        mCountLabel.Text = UIUtils.GetCountComma(itemCount);
        mFortuneLabel.Text = GameTableManager.GetText(saying);
    }

    public override void OnClose()
    {
        if (mIsClose)
            return;
        if (isByLetter)
            UIWindowToast.Open(GameTableManager.GetText(TEXT_BY_LETTER), TOAST_TIME);
        Close();
    }

    public override bool IsKeyEscapeExcute() => true;
}
