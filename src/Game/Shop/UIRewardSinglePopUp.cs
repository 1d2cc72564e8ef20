namespace Game.Shop;

/// <summary>Shows one thing that the player has just received.</summary>
[Window(30025)]
public sealed class UIRewardSinglePopUp : UIBaseWindow
{
    /// <summary>The description needs a moment to know its width.</summary>
    private const float BEFORE_LAYOUT = 0.1f;

    public Node? mThemeExplain;
    public Label? mDesc;
    public Node? mItemParent;
    public Node? mReplaceText;
    public Table? mDescTable;
    public UICustomLabel? mLabelMsg;
    public UICustomLabel? mLabelMailBox;

    private UIStandardItem? mStandardItem;

    public override void SetInfo(IUIInfoData? data)
    {
        var received = data as UIRewardPopUpData;
        if (received?.mRewards is [var first, ..])
            SetInfo(first);
        mThemeExplain?.SetActiveSelf(received is { misTheme: true });
        mLabelMsg?.Node.SetActiveSelf(received is { mStringKey: > 0 });
        if (received is { mStringKey: > 0 })
            mLabelMsg?.mStringKey = received.mStringKey;
        mLabelMailBox?.Node.SetActiveSelf(!string.IsNullOrEmpty(received?.mMailbox));
        mLabelMailBox?.Text = received?.mMailbox ?? "";
        base.SetInfo(data);
    }

    public void SetInfo(RewardItem item)
    {
        if (mItemParent != null)
            mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(item.itemId, isShowShadow: true);
        mDesc.SetText(GameTableManager.GetNullableData<ItemTable>(item.itemId) is { } row
            ? $"{GameTableManager.GetText(row.name)} x{UIUtils.GetCountComma(item.quantity)}"
            : "");
        mReplaceText?.SetActiveSelf(item.replaced == 1);
        After(BEFORE_LAYOUT, () => mDescTable?.Reposition());
    }

    public void OnConfirm() => Close();
    public void OnClose() => Close();

    public override bool OnKeyConfirmExcute()
    {
        Close();
        return true;
    }

    public override bool OnKeyEscapeExcute()
    {
        Close();
        return true;
    }

    public override void Close()
    {
        if (mIsClose)
            return;
        UIEvent.Invoke<EventGoodsChange>();
        base.Close();
        (mData as UIRewardPopUpData)?.mCloseCallback?.Invoke();
    }
}
