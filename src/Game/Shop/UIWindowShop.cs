/*
 * Runs a shop window with four tabs, each with a toggle and a list. SetInfo or a press picks a
 * tab; its handler ends in ListChange, which sets mTab and mCurrentList together, and
 * OnOpenAniEndRefrsh then fills the list. Each row looks up its entry by mTab and gets a click
 * that either buys it or plays an advert first. The purchase itself is made in the base class,
 * whose answers come back through ShopBuyCallback or ShopGoodsBuyCallback.
 */
namespace Game.Shop;

public sealed class UIWindowShopData : IUIInfoData
{
    /// <summary>None keeps the tab that was open last.</summary>
    public ShopTabTalbeType mTab;
}

/// <summary>The shop: helpers, gems, coins and packs, each on shelves of their own.</summary>
[Window(30008)]
public sealed class UIWindowShop : UIWindowShopBase
{
    private const int DRAW_BADGE = 2;
    private const int TEXT_TERMS = 4800224;
    private const int TEXT_PAYMENT_LAW = 4800227;
    private const int TEXT_COMMERCE_LAW = 4800228;
    private const float OPEN_TAB = 416;
    private const float CLOSED_TAB = 146;

    /// <summary>While the window still moves.</summary>
    private const float BEFORE_SHELVES = 0.1f;

    public UIListView mCharactersList = null!;
    public UIListView mDiamondList = null!;
    public UIListView mGoldList = null!;
    public UIListView mPackageList = null!;
    public Toggle mCharactersToggles = null!;
    public Toggle mDiamondToggles = null!;
    public Toggle mGoldToggles = null!;
    public Toggle mPackageToggles = null!;

    /// <summary>The open tab is wider than the others, since it tells its name.</summary>
    public Table mTabs = null!;

    /// <summary>Helpers, gems, coins, packs.</summary>
    public Node[] mListObjects = [];

    /// <summary>Lies over the way to new helpers.</summary>
    public Node? mLock;
    public Node? mGachaBadge;
    public Node? mCharacterBadge;
    public Node? mGoldBadge;
    public Node? mDiamondBadge;
    public Node? mPackageBadge;

    /// <summary>What two countries want to be told where something costs money.</summary>
    public Node objBottom = null!;
    public Node objKR = null!;
    public Node objJP = null!;

    private UIListView? mCurrentList;
    private ShopTabTalbeType mTab;
    /// <summary>
    /// The advert's callback has no argument, so what it pays for is kept here from the press until
    /// the reward.
    /// </summary>
    private ShopWrppingTable? mRewardAdShopWrappingTable;
    /// <summary>
    /// Decides whether ListChange fills the shelf at once or after BEFORE_SHELVES.
    /// </summary>
    private bool mOnEndOpenAni;
    private bool mListViewInit;

    public override void SetInfo(IUIInfoData? data)
    {
        // Has to come before TabChange, which may reach ListChange straight away and would
        // otherwise fill the shelf without the delay.
        mOnEndOpenAni = false;
        // A tab that is asked for wins. With None, the earlier tab stays as it is, and gems open
        // only if there was none. Data of another kind changes no tab.
        if (data is UIWindowShopData { mTab: var tab })
        {
            if (tab != ShopTabTalbeType.None)
                TabChange(tab);
            else if (mTab == ShopTabTalbeType.None)
                TabChange(ShopTabTalbeType.Diamond);
        }
        bool isLocked = IsLockObjectShow();
        mLock.SetActiveSelf(isLocked);
        mGachaBadge.SetActiveSelf(!isLocked && InventoryManager.Instance.GetInvenBadge(DRAW_BADGE));
        SetAllBadge();
        SetUseStagePause();
        base.SetInfo(data);
    }

    /// <summary>What costs real money is shown once the store has told its prices.</summary>
    public void TabChange(ShopTabTalbeType tab)
    {
        // None and AdRemove have no toggle here, so asking for them does nothing.
        if (ToggleOf(tab) is not { } toggle)
            return;
        if (tab is ShopTabTalbeType.Diamond or ShopTabTalbeType.Package)
            InAppPurchaseManager.Instance.OpenStore(() => SetToggle(tab, toggle));
        else
            SetToggle(tab, toggle);
    }

    public void OnCharactersToggleChange() => ListChange(ShopTabTalbeType.Characters, mCharactersList);
    public void OnGoodsToggleChange() => ListChange(ShopTabTalbeType.Diamond, mDiamondList);
    public void OnGoldToggleChange() => ListChange(ShopTabTalbeType.Gold, mGoldList);
    public void OnPackageToggleChange() => ListChange(ShopTabTalbeType.Package, mPackageList);

    public override void OnEndOpenAni()
    {
        mOnEndOpenAni = true;
        OnOpenAniEndRefrsh();
    }

    public override void OnScrollUpdateItem(int index, Node row)
    {
        // mTab picks the goods, whichever list the row belongs to, so a list has to be refreshed
        // when its tab opens. A null entry is passed on and leaves the row empty.
        ShopWrppingTable? entry = GameTableManager.Instance.GetTabShopTable(mTab, index);
        bool isAdvert = entry?.mTable.moneyType == (short)GoodsType.Advertisement;
        row.Get<UIScrollItemShopBase>()?.SetInfo(entry, isAdvert ? OnShowAd : OnBuytem, TapItemRefresh);
    }

    public override void ShopBuyCallback(RSCallBackData data)
    {
        base.ShopBuyCallback(data);
        if (!data.success)
        {
            // After a failure the list is redrawn only once the error popup calls back.
            UIUtils.WebErrPopup(data.code, _ => Refresh());
            return;
        }
        if (data.body is RQBShopBuyPacketBody bought)
        {
            // The item is looked up through the product in the shop table. A helper is shown by
            // CreateGachaResult; for the rest, ToastBought chooses between a toast and a list of
            // the contents.
            int item = GameTableManager.GetNullableData<ShopTable>(bought.productId)?.itemId ?? 0;
            if (UIUtils.GetItemType(item) == ItemType.Character)
                UIUtils.CreateGachaResult(item, gacha: 0, closeCallback: null);
            else
                ToastBought(bought);
        }
        Refresh();
    }

    /// <summary>
    /// Gets the answers for adverts, for real money and for tabs below Characters, as OnBuytem in
    /// the base sorts them. The redraw here doesn't wait for the error popup.
    /// </summary>
    public override void ShopGoodsBuyCallback(RSCallBackData data)
    {
        base.ShopGoodsBuyCallback(data);
        if (!data.success)
            UIUtils.WebErrPopup(data.code);
        else if (data.body is RQBShopBuyPacketBody bought)
            ToastBought(bought);
        Refresh();
    }

    public void OnGachaClick()
    {
        Close();
        // The way to the shop may have begun there.
        if (UIManager.Instance.FindUIWindow<UIWindowGacha>(active: true) == null)
            UIUtils.CreateGachaUI();
    }

    /// <summary>Whoever tries the lock hears what opens it. While a stage runs, there is no more to say.</summary>
    public void OnLockClick()
    {
        if (IsTooEarly)
            UIUtils.TellWhenOpen(UserManager.Instance.ConvertStageIndex(TutorialManager.Instance.mTutorialLobbyOpenStep1 - 1));
    }

    public void OnClickKR() => UIHousePaper.Open(TEXT_TERMS, UIHousePaper.TERMS);
    public void OnClickJP() => UIHousePaper.Open(TEXT_PAYMENT_LAW, UIHousePaper.PAYMENT_LAW);
    public void OnClickJP2() => UIHousePaper.Open(TEXT_COMMERCE_LAW, UIHousePaper.COMMERCE_LAW);

    protected override void OnCreated()
    {
        base.OnCreated();
        // Added once at creation and not in SetInfo, which can run again and would pile them up.
        // What the event carries is ignored, as SetAllBadge reads all four states itself.
        Own(UIEvent.AddEvent<FreeItemCharacterBadge>(_ => SetAllBadge()), forLife: true);
        Own(UIEvent.AddEvent<FreeItemGoldBadge>(_ => SetAllBadge()), forLife: true);
        Own(UIEvent.AddEvent<FreeItemDiamondBadge>(_ => SetAllBadge()), forLife: true);
        Own(UIEvent.AddEvent<FreeItemPackageBadge>(_ => SetAllBadge()), forLife: true);
    }

    private void UpdateLaw()
    {
        // The country is asked for only on the two tabs that sell for real money; on the others
        // both notices stay hidden.
        string country = mTab is ShopTabTalbeType.Diamond or ShopTabTalbeType.Package ? UITermsOfServicePopup.GetCountryCode() : "";
        objKR.Active = country == "kr";
        objJP.Active = country == "jp";
        objBottom.Active = objKR.Active || objJP.Active;
    }

    /// <summary>The same machine stands behind the door to the crew, which the lobby has from then on.</summary>
    private static bool IsTooEarly =>
        UserManager.Instance.GetBestStageNormalNum() < TutorialManager.Instance.mTutorialLobbyOpenStep1;

    private static bool IsLockObjectShow() => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.StageScene || IsTooEarly;

    private Toggle? ToggleOf(ShopTabTalbeType tab) => tab switch
    {
        ShopTabTalbeType.Characters => mCharactersToggles,
        ShopTabTalbeType.Diamond => mDiamondToggles,
        ShopTabTalbeType.Gold => mGoldToggles,
        ShopTabTalbeType.Package => mPackageToggles,
        _ => null,
    };

    private void SetToggle(ShopTabTalbeType tab, Toggle toggle)
    {
        // Switching a toggle on leaves the rest to its change handler. One that is on already
        // wouldn't change, so its handler is called directly, or asking for the open tab again
        // would refresh nothing.
        if (!toggle.On)
            toggle.On = true;
        else if (tab == ShopTabTalbeType.Characters)
            OnCharactersToggleChange();
        else if (tab == ShopTabTalbeType.Diamond)
            OnGoodsToggleChange();
        else if (tab == ShopTabTalbeType.Gold)
            OnGoldToggleChange();
        else
            OnPackageToggleChange();
    }

    private void ListChange(ShopTabTalbeType tab, UIListView list)
    {
        // A handler may also be called for a toggle that goes off; only the one that is on gets
        // further.
        if (ToggleOf(tab) is not { On: true })
            return;
        // The order has to match mListObjects, as both are read with the same index. One open tab
        // and three closed ones take 416 + 3 * 146 = 854.
        Toggle[] toggles = [mCharactersToggles, mDiamondToggles, mGoldToggles, mPackageToggles];
        for (int i = 0; i < toggles.Length; i++)
        {
            bool isOpen = toggles[i] == ToggleOf(tab);
            mListObjects[i].Active = isOpen;
            if (toggles[i].Node.Get<Area>() is { } room)
                room.Size = room.Size with { X = isOpen ? OPEN_TAB : CLOSED_TAB };
        }
        mTabs.Reposition();
        (mTab, mCurrentList) = (tab, list);
        GameTableManager.Instance.ShopAllItemDateRefrsh();
        UpdateLaw();
        After(mOnEndOpenAni ? 0 : BEFORE_SHELVES, OnOpenAniEndRefrsh, nameof(OnOpenAniEndRefrsh), Clock.Ui);
    }

    /// <summary>Fills the shelves, which are only put up when they are first seen.</summary>
    private void OnOpenAniEndRefrsh()
    {
        // OnEndOpenAni and the delayed call from ListChange both lead here, in either order.
        // Whichever is first sets up all four lists; later calls just refresh the open one.
        if (!mListViewInit)
        {
            mListViewInit = true;
            ScorllListInit(mCharactersList, ShopTabTalbeType.Characters);
            ScorllListInit(mDiamondList, ShopTabTalbeType.Diamond);
            ScorllListInit(mGoldList, ShopTabTalbeType.Gold);
            ScorllListInit(mPackageList, ShopTabTalbeType.Package);
        }
        mCurrentList?.Refresh();
    }

    private void TapItemRefresh()
    {
        GameTableManager.Instance.ShopAllItemDateRefrsh();
        mCurrentList?.Refresh();
    }

    private void Refresh()
    {
        GameTableManager.Instance.SetShopBadgeCheck(mTab);
        mCurrentList?.Refresh();
    }

    private void SetAllBadge()
    {
        mCharacterBadge.SetActiveSelf(UIEvent.ShopFreeCharactersBadge);
        mGoldBadge.SetActiveSelf(UIEvent.ShopFreeGoldBadge);
        mDiamondBadge.SetActiveSelf(UIEvent.ShopFreeDiamondBadge);
        mPackageBadge.SetActiveSelf(UIEvent.ShopFreePackageBadge);
    }

    private void OnShowAd(ShopWrppingTable entry)
    {
        mRewardAdShopWrappingTable = entry;
        AdManager.Instance.ShowRewardedAd(AdApiType.SHOP_GOLD, OnRewardedAdCallBack);
    }

    private void OnRewardedAdCallBack()
    {
        if (mRewardAdShopWrappingTable is { } entry)
            OnBuytem(entry);
        // Cleared after use, so another callback without a new press buys nothing.
        mRewardAdShopWrappingTable = null;
    }
}
