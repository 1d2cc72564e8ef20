/*
 * Runs the heart shop window: it lists the goods of the Heart tab, sells them directly or for a
 * watched advert, and shows the hearts with a countdown. SetInfo forgets what was drawn and draws
 * anew; after that OnFrame reads the hearts each frame and writes the labels when a value has
 * changed. A row's tap leads to OnBuytem or OnShowAd, which both ask HasRoom first and hand over
 * to the purchase of the base class. ShopGoodsBuyCallback handles the answer.
 */
namespace Game.Shop;

/// <summary>Where players without hearts come: the time to the next one, friends who may send some, and hearts to buy.</summary>
[Window(30009)]
public sealed class UIWindowShopHeart : UIWindowShopBase
{
    private const float CELL_WIDTH = 330;
    private const float CELL_HEIGHT = 410;
    private const int TEXT_SOME_HEARTS = 1004012;
    private const int TEXT_NO_HEARTS = 1004013;
    private const int TEXT_ALL_HEARTS = 1004014;
    private const int TEXT_ENDLESS = 4801803;

    public UIListView mHeartList = null!;
    public Label mTime = null!;

    /// <summary>In place of the time when no heart is missing.</summary>
    public Node mTimeMax = null!;
    public Label mHeart = null!;
    public Label mHeartExplain = null!;
    public Node mHeartIcon = null!;

    /// <summary>While hearts are endless.</summary>
    public Node mHeartPeriodIcon = null!;

    private ShopWrppingTable? mRewardAdShopWrappingTable;
    /// <summary>
    /// What the labels show at the moment. Null equals no state, so setting it forces the next
    /// refresh to write them.
    /// </summary>
    private (bool IsEndless, int Hearts, long Seconds)? shown;

    public override bool HasBanner => true;

    public override void SetInfo(IUIInfoData? data)
    {
        shown = null;
        TapItemRefresh();
        RefreshHeartText();
        base.SetInfo(data);
    }

    /// <summary>What was limited for a time that has passed can be bought again.</summary>
    public void TapItemRefresh()
    {
        GameTableManager.Instance.ShopAllItemDateRefrsh();
        mHeartList.Refresh();
    }

    public override void OnScrollUpdateItem(int index, Node row)
    {
        // Without an entry the comparison with the advert type is false, so the row gets null
        // together with OnBuytem.
        ShopWrppingTable? entry = GameTableManager.Instance.GetTabShopTable(ShopTabTalbeType.Heart, index);
        bool isAdvert = entry?.mTable.moneyType == (short)GoodsType.Advertisement;
        row.Get<UIScrollItemShopBase>()?.SetInfo(entry, isAdvert ? OnShowAd : OnBuytem, TapItemRefresh);
    }

    public override void OnBuytem(ShopWrppingTable entry)
    {
        if (HasRoom(entry))
            base.OnBuytem(entry);
    }

    public override void ShopGoodsBuyCallback(RSCallBackData data)
    {
        base.ShopGoodsBuyCallback(data);
        if (!data.success)
            UIUtils.WebErrPopup(data.code);
        else if (data.body is RQBShopBuyPacketBody bought)
            ToastBought(bought);
        // Runs after a failure too, so the rows are redrawn whatever the answer was.
        mHeartList.Refresh();
    }

    public void OnMailClick() => WhenOnline(() => UIUtils.ShortcutsUI(Shortcuts.MAIL));
    public void OnFriendClick() => WhenOnline(UIUtils.CreateFriendUI);

    /// <summary>In a stage, the goods were only shown for this window.</summary>
    public override void OnClose()
    {
        Close();
        if (GameSceneManager.Instance.GetCurSceneType() == GameSceneType.StageScene)
            UIManager.Instance.FindUIWindow<UIWindowTopWidget>(active: true)?.Close();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ScorllListInit(mHeartList, ShopTabTalbeType.Heart, CELL_WIDTH, CELL_HEIGHT);
    }

    protected override void OnFrame() => RefreshHeartText();

    /// <summary>
    /// Goods other than hearts pass at once; for hearts the amount in the pack decides.
    /// </summary>
    private static bool HasRoom(ShopWrppingTable entry) =>
        entry.mTable.itemId != (int)GoodsType.Heart || UIUtils.IsRecivedHeart(entry.mTable.itemCount);

    /// <summary>
    /// The popup's retry comes back here, so the mode is checked again before the window opens.
    /// </summary>
    private static void WhenOnline(Action open)
    {
        if (WebManager.IsOnlineMode)
            open();
        else
            UINetworkErrorPopup.OpenModal(again: () => WhenOnline(open));
    }

    private void OnShowAd(ShopWrppingTable entry)
    {
        if (!HasRoom(entry))
            return;
        // The advert's callback brings no arguments, so the entry has to wait here.
        mRewardAdShopWrappingTable = entry;
        AdManager.Instance.ShowRewardedAd(AdApiType.SHOP_HEART, OnRewardedAdCallBack);
    }

    private void OnRewardedAdCallBack()
    {
        // Calls the base purchase directly: room was checked before the advert, and hearts
        // regained while it ran don't stop the reward.
        if (mRewardAdShopWrappingTable is { } entry)
            base.OnBuytem(entry);
        mRewardAdShopWrappingTable = null;
    }

    private void RefreshHeartText()
    {
        UserManager user = UserManager.Instance;
        // Seconds left of endless hearts: an end at 1000 and a server time of 940 give 60. Zero or
        // less means the period is over.
        long endless = InventoryManager.Instance.GetHeartPeriodTime() - user.GetCurrentServerTimeLong();
        bool isEndless = endless > 0;
        var now = (isEndless, user.GetTotalHeart(), isEndless ? endless : user.GetHeartUpdateTime());
        if (shown == now)
            return;
        shown = now;
        (_, int hearts, long seconds) = now;
        mHeartIcon.Active = !isEndless;
        mHeartPeriodIcon.Active = isEndless;
        // Must come before the endless text, because it writes the same explanation label.
        HeartExplain(hearts);
        if (isEndless)
            mHeartExplain.Text = GameTableManager.GetText(TEXT_ENDLESS);
        mTime.Node.Active = seconds > 0;
        mTimeMax.Active = seconds <= 0;
        mTime.Text = UIUtils.GetTimeString(seconds, TimeStringType.LongTimePattern2);
    }

    private void HeartExplain(int count)
    {
        // The maximum is checked first: with a maximum of 5, 5 hearts give the full text, 0 the
        // empty one and 3 the one between. Without a configuration the first comparison is false,
        // and the count alone decides.
        int text = count >= GameTableManager.Instance.ContentsConf?.heartMax ? TEXT_ALL_HEARTS : count <= 0 ? TEXT_NO_HEARTS : TEXT_SOME_HEARTS;
        mHeartExplain.Text = GameTableManager.GetText(text);
        mHeart.Text = $"{count}";
    }
}
