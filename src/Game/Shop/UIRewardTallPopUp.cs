namespace Game.Shop;

/// <summary>Lists several things that the player has just received.</summary>
[Window(30024)]
public sealed class UIRewardTallPopUp : UINoticeWindow, IGiftWindow
{
    private const int CELL_WIDTH = 704;
    private const int CELL_HEIGHT = 166;

    /// <summary>From the top of the frame to that of the list, and from the end of the list to that of the frame.</summary>
    private const float ABOVE_LIST = 170;
    private const float BELOW_LIST = 180;

    [Required]
    public UIListView? mRewardScroll;

    /// <summary>The frame ends where the list does. The window stays in the middle.</summary>
    public Node? mWindow;
    public Widget? mFrame;
    public Node? mButton;

    public Node? mRewardAllText;
    public Node? mReplaceText;
    public Node? mSendMaillExplainObject;

    /// <summary>Shown in its place while some of the things are here already.</summary>
    public Node? mMoreByMail;

    /// <summary>Helpers who hatch when the popup has closed.</summary>
    private readonly Queue<RewardItem> helpers = [];
    private RewardItem[] mRewardDataList = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        mRewardScroll?.OnUpdateItem = OnScrollUpdateItem;
    }

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        if (data is not UIRewardPopUpData received)
            return;
        mRewardDataList = received.mRewards;
        helpers.Clear();
        foreach (RewardItem item in mRewardDataList)
        {
            if (item.byMail == 0 && UIUtils.GetItemType(item.itemId) == ItemType.Character)
                helpers.Enqueue(item);
        }
        int letters = UIUtils.GetMailSendCount(mRewardDataList);
        mSendMaillExplainObject?.SetActiveSelf(letters > 0 && letters == mRewardDataList.Length);
        mMoreByMail?.SetActiveSelf(letters > 0 && letters < mRewardDataList.Length);
        mRewardAllText?.SetActiveSelf(!received.mIsPackage && received.mReciveAllItem);
        mReplaceText?.SetActiveSelf(!received.mReciveAllItem && helpers.Any(helper => helper.replaced == 1));
        mRewardScroll?.Init(CELL_WIDTH, CELL_HEIGHT);
        mRewardScroll?.SetItemCount(mRewardDataList.Length, UIListView.ItemInitType.Reset);
        LeaveRoom();
    }

    public void OnScrollUpdateItem(int i, Node row)
    {
        if (i >= 0 && i < mRewardDataList.Length)
            row.Get<UIScrollItemReward>()?.SetInfo(mRewardDataList[i]);
    }

    public void OnConfirm() => Close();

    public override void Close()
    {
        if (mIsClose)
            return;
        UIEvent.Invoke<EventGiftsTaken>(new GiftsTakenData(mRewardDataList, (mRewardScroll?.Node ?? Node).WorldPosition));
        UIEvent.Invoke<EventGoodsChange>();
        base.Close();
        Hatch();
    }

    private void LeaveRoom()
    {
        if (mRewardScroll?.mScrollView is not { Panel.Clip.Height: var room } || mWindow == null || mFrame == null || mButton == null)
            return;
        float used = Math.Min(room, mRewardScroll.GetContentsSize());
        mFrame.Size = mFrame.Size with { Y = ABOVE_LIST + used + BELOW_LIST };
        mButton.Position = new Vector2(0, mFrame.Node.Position.Y - mFrame.Size.Y);
        mWindow.Position = new Vector2(0, (used - room) / 2);
    }

    private void Hatch()
    {
        if (helpers.TryDequeue(out RewardItem helper))
            UIUtils.CreateGachaResult(helper.itemId, gacha: 0, Hatch);
    }
}
