namespace Game.Town;

/// <summary>All furniture: on one page what the player has, on the other what he could buy.</summary>
[Window(30004)]
public sealed class UIWindowMapTheme : UIClosableWindow
{
    private const int TEXT_CHANGE_COST = 1011041;
    private const float ROW_WIDTH = 836;
    private const float ROW_HEIGHT = 346;

    /// <summary>How much of a row may be hidden before an arrow points at it.</summary>
    private const float HIDDEN = 15;

    /// <summary>In the order of <see cref="TAB"/>.</summary>
    public UICustomToggleObject[] mTabBtns = [];
    public UIListViewCustom mListView = null!;
    public Node mArrowUp = null!;
    public Node mArrowDown = null!;

    /// <summary>What a swap costs, above the player's own furniture. A new floor gets its first for nothing.</summary>
    public Node mObjChange = null!;
    public Label mLabelChangeCost = null!;

    /// <summary>The order of prices, above those of the shop.</summary>
    public Node mObjOrder = null!;
    public Toggle mToggleCostAscendingOrder = null!;
    public Node mObjListEmpty = null!;
    public Node mObjListEmpty_have = null!;

    /// <summary>Tells that there is no more to come yet.</summary>
    public Widget mObjUpdate = null!;

    public enum TAB
    {
        MyTheme,
        Shop,
    }

    /// <summary>The page that is open, or was last.</summary>
    public static TAB CurTaB => Town.mThemeTab;

    private static LobbyBGManager Town => LobbyBGManager.Instance;

    /// <param name="isReopen">Comes back to the page and the row where the player was.</param>
    public static void Open(bool isReopen, TAB tab)
    {
        if (!isReopen)
            Town.mThemeTab = tab;
        UIManager.Instance.OpenModalWindow<UIWindowMapTheme>(new UIBoolInfoData { mboolVal = isReopen });
    }

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        Town.SetSelectableFloor();
        SelectTab(CurTaB);
        if (data is not UIBoolInfoData { mboolVal: true })
            mListView.SetItemCount(mListView.GetItemCount, UIListView.ItemInitType.Reset);
        mToggleCostAscendingOrder.Show(Town.IsCostAscendingOrder);
        mLabelChangeCost.Text = UIUtils.StringFormat(TEXT_CHANGE_COST, UIUtils.GetCountComma(LobbyBGManager.ChangeCostNow));
        UpdateArrow();
        ExplainOwn();
    }

    public void OnClickTab(TAB tab)
    {
        if (tab == CurTaB)
            return;
        SelectTab(tab);
        mListView.SetItemCount(mListView.GetItemCount, UIListView.ItemInitType.Reset);
        UpdateArrow();
        ExplainOwn();
    }

    public void SelectTab(TAB tab)
    {
        Town.mThemeTab = tab;
        for (int i = 0; i < mTabBtns.Length; i++)
            mTabBtns[i].SetToggleActive(i == (int)tab);
        bool isShop = tab == TAB.Shop;
        int count = Town.GetThemeTableList(isShop).Count;
        mObjChange.Active = !isShop && !Town.IsExpandingFloor;
        mObjOrder.Active = isShop;
        mObjListEmpty.Active = isShop && count == 0;
        mObjListEmpty_have.Active = !isShop && count == 0;
        mListView.SetItemCount(count);
        mListView.ShowAddObject(mObjUpdate, !isShop && count > 0 && Town.IsNoMoreExpendable());
    }

    public void OnClickCostOrder()
    {
        Town.IsCostAscendingOrder = mToggleCostAscendingOrder.On;
        OnRefreshList();
    }

    public void OnRefreshList() => SelectTab(CurTaB);

    /// <summary>Gives furniture in a lesson, of which the server knows nothing.</summary>
    public void BuyTutoTheme(int themeId)
    {
        if (Town.AddHaveTheme(themeId))
            OnRefreshList();
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        mListView.OnUpdateItem = (index, row) => row.Get<UIScrollItemMapTheme>()?.SetInfo(index);
        mListView.Init(ROW_WIDTH, ROW_HEIGHT);
        Own(mListView.mScrollView!.Moved.Add(UpdateArrow), forLife: true);
    }

    /// <summary>The tour speaks of what the player has, so it waits until he sees that.</summary>
    private static void ExplainOwn()
    {
        if (CurTaB == TAB.MyTheme)
            TutorialManager.Instance.FurnitureTutorial();
    }

    /// <summary>Points to rows above and below those in sight.</summary>
    private void UpdateArrow()
    {
        Panel panel = mListView.mScrollView!.Panel!;
        int count = mListView.GetItemCount;
        mArrowUp.Active = count > 0 && !(BoxOf(0) is { } first && first.Top - HIDDEN <= panel.ClipArea.Top);
        mArrowDown.Active = count > 0 && !(BoxOf(count - 1) is { } last && last.Bottom + HIDDEN >= panel.ClipArea.Bottom);

        Rect? BoxOf(int row) => mListView.GetItemObject(row)?.Get<Widget>()?.Bounds(panel.Node);
    }
}
