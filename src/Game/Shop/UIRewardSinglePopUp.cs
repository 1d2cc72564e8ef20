namespace Game.Shop;

/// <summary>Shows one thing that the player has just received.</summary>
[Window(30025)]
public sealed class UIRewardSinglePopUp : UINoticeWindow, IGiftWindow
{
    private const int TEXT_BY_LETTER = 1003005;

    /// <summary>Around what is said, and from there to the middle of the button.</summary>
    private const float MARGIN = 24;
    private const float BEFORE_BUTTON = 126;

    /// <summary>How far the frame reaches behind the button.</summary>
    private const float BEHIND_BUTTON = 67;

    public Node? mThemeExplain;
    public Label? mDesc;
    public Node? mItemParent;
    public Node? mReplaceText;
    public Table? mDescTable;

    /// <summary>The card behind what is said. Frame and button move up where there is nothing to say.</summary>
    public Widget? mCard;
    public Widget? mFrame;
    public Node? mButton;
    public UICustomLabel? mLabelMsg;
    public UICustomLabel? mLabelMailBox;

    private UIStandardItem? mStandardItem;
    private RewardItem mGift;

    public override void SetInfo(IUIInfoData? data)
    {
        var received = data as UIRewardPopUpData;
        if (received?.mRewards is [var first, ..])
            SetInfo(first);
        mThemeExplain?.SetActiveSelf(received is { misTheme: true, mRewards: [{ replaced: 0 }, ..] });
        mLabelMsg?.Node.SetActiveSelf(received is { mStringKey: > 0 });
        if (received is { mStringKey: > 0 })
            mLabelMsg?.mStringKey = received.mStringKey;
        string place = received is { mMailbox: "", mRewards: [{ byMail: 1 }, ..] } ? GameTableManager.GetText(TEXT_BY_LETTER) : received?.mMailbox ?? "";
        mLabelMailBox?.Node.SetActiveSelf(place != "");
        mLabelMailBox?.Text = place;
        LeaveRoom();
        base.SetInfo(data);
    }

    public void SetInfo(RewardItem item)
    {
        mGift = item;
        if (mItemParent != null)
            mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(item.itemId, isShowShadow: true);
        mDesc.SetText(GameTableManager.GetNullableData<ItemTable>(item.itemId) is { } row
            ? UIUtils.GetQuantityForX(row.name, item.quantity)
            : "");
        mReplaceText?.SetActiveSelf(item.replaced == 1);
    }

    public void OnConfirm() => Close();

    public override void Close()
    {
        if (mIsClose)
            return;
        UIEvent.Invoke<EventGiftsTaken>(new GiftsTakenData([mGift], (mItemParent ?? Node).WorldPosition));
        UIEvent.Invoke<EventGoodsChange>();
        base.Close();
        (mData as UIRewardPopUpData)?.mCloseCallback?.Invoke();
    }

    /// <summary>Makes the frame as high as there is something to say.</summary>
    private void LeaveRoom()
    {
        if (mDescTable == null || mCard == null || mFrame == null || mButton == null)
            return;
        float said = mDescTable.Size.Y;
        mCard.Node.Active = said > 0;
        mCard.Size = mCard.Size with { Y = said + 2 * MARGIN };
        float end = mCard.Node.Position.Y - (said > 0 ? mCard.Size.Y : 0);
        mButton.Position = new Vector2(0, end - BEFORE_BUTTON);
        mFrame.Size = mFrame.Size with { Y = mFrame.Node.Position.Y - end + BEFORE_BUTTON + BEHIND_BUTTON };
    }
}
