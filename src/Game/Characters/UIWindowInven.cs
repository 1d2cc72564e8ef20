namespace Game.Characters;

/// <summary>The crew: on one page all helpers, whoever of them has come already, on the other the pieces that make them.</summary>
[Window(30010)]
public sealed partial class UIWindowInven : UIBaseWindow
{
    private const int NONE = 0;
    private const int HELPERS = 1;
    private const int PIECES = 2;
    private const int CELL_WIDTH = 222;
    private const int CELL_HEIGHT = 232;
    private const int GACHA = 2;

    /// <summary>Helpers, then pieces, as in all that follows.</summary>
    public UIInvenInfoBase[] mTopInfo = [];
    public UICustomToggleObject[] mInvenTab = [];
    public UIListView[] mInvenListArray = [];
    public Node[] mTabBadge = [];
    public Node mGachaBadge = null!;
    public Node mSortArrow = null!;
    public Label mSortLabel = null!;
    public UIInvenSorting mSortingObject = null!;
    public UIRatioScreenStretch mScreenStretch = null!;

    private readonly List<CharacterUI> mCharacterInven = [];
    private readonly List<PiecesUI> mPiecesInven = [];

    /// <summary>What is chosen on each page; 0 for nothing.</summary>
    private readonly int[] selected = new int[2];

    /// <summary>The pages that were seen since the window opened.</summary>
    private readonly bool[] mTabMoveSaving = new bool[2];
    private int mInvenTabIndx;

    private static InventoryManager Bag => InventoryManager.Instance;

    private int Page => mInvenTabIndx - 1;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        OrganizeLists();
        mGachaBadge.Active = Bag.GetInvenBadge(GACHA);
        mSortingObject.OnClose();
        RefreshTabBadges();
        Array.Clear(mTabMoveSaving);
        int wanted = (data as UIWindowInvenData)?.mTabIndex ?? NONE;
        if (wanted != NONE)
            Array.Clear(selected);
        OpenTab(wanted != NONE ? wanted : Math.Max(mInvenTabIndx, HELPERS));
        TutorialManager.Instance.InvenClickTutorialStart();
    }

    public void OnCharacterInvenTabClick() => OpenTab(HELPERS);
    public void OnPieceInvenTabClick() => OpenTab(PIECES);

    public void OnGachaClick()
    {
        NoteSeen();
        UIUtils.CreateGachaUI();
    }

    public void OnSortClick() => mSortingObject.SetSoritngData(mInvenTabIndx == HELPERS, SortSetting(Page), chosen =>
    {
        LocalPrefs.SetIntFromKey(SortKey(Page), chosen);
        ListViewRefresh();
    });

    public void OnClose()
    {
        NoteSeen();
        UIManager.Instance.LoadHistory();
    }

    /// <summary>Shows these pieces, as a tour does.</summary>
    public void TutorialClickEvent(int index)
    {
        selected[PIECES - 1] = index;
        OpenTab(PIECES);
    }

    /// <summary>The helper of whom most is said.</summary>
    public int GetCharacterTopInfo() => mTopInfo.OfType<UIInvenInfoChar>().FirstOrDefault()?.GetIndex() ?? 0;

    /// <summary>Makes what can be made of the chosen pieces.</summary>
    public void TutorialOnSynth()
    {
        foreach (UIInvenInfoPiece pieces in mTopInfo.OfType<UIInvenInfoPiece>())
            pieces.OnSynth();
    }

    public override bool OnKeyEscapeExcute()
    {
        if (mSortingObject.Node.Active)
            mSortingObject.OnClose();
        else
            OnClose();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    /// <summary>Pieces have become a helper: all lists are another now.</summary>
    public void OnActionCallBack()
    {
        OrganizeLists();
        RefreshTabBadges();
        Sort();
        mInvenListArray[Page].Refresh();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mScreenStretch.PlayStrech();
        foreach (UIListView list in mInvenListArray)
        {
            list.OnUpdateItem = OnScrollUpdateItem;
            list.Init(CELL_WIDTH, CELL_HEIGHT);
        }
    }

    /// <summary>Pages that were seen have no news any more.</summary>
    private void NoteSeen()
    {
        if (mTabMoveSaving[0])
            Bag.CharacterAllShow();
        if (mTabMoveSaving[1])
        {
            LocalPrefs.SetStringFromKey(LocalPrefs.PREFS_AD_CHAR_PIECE_CHECK_DATE, App.Current.Device.Time.GetLocalNow().ToString("yyyy-MM-dd"));
            Bag.BadgeEventSend(show: false);
        }
        Bag.CheckInvenBadge();
    }

    private void OpenTab(int tab)
    {
        mInvenTabIndx = tab;
        mTabMoveSaving[Page] = true;
        for (int i = 0; i < mInvenTab.Length; i++)
        {
            mInvenTab[i].SetToggleActive(i == Page);
            mInvenListArray[i].Node.Active = mTopInfo[i].Node.Active = i == Page;
        }
        ListViewRefresh();
    }

    private void ListViewRefresh()
    {
        Sort();
        // Whoever comes first is chosen until the player chooses.
        if (selected[Page] == 0)
            selected[Page] = mInvenTabIndx == HELPERS ? mCharacterInven.FirstOrDefault()?.mTable.index ?? 0 : mPiecesInven.FirstOrDefault()?.mIndex ?? 0;
        TopInfoSetting();
        int count = mInvenTabIndx == HELPERS ? mCharacterInven.Count : mPiecesInven.Count;
        UIListView list = mInvenListArray[Page];
        list.SetItemCount(count + list.GetColumnCount, UIListView.ItemInitType.Reset);

        mSortLabel.Text = UIInvenSorting.NameOf(mInvenTabIndx == HELPERS, SortSetting(Page));
        mSortArrow.Rotation = UIInvenSorting.TurnOf(SortSetting(Page));
    }

    private void OnSelectItemCallBack(int index)
    {
        if (selected[Page] == index)
            return;
        selected[Page] = index;
        TopInfoSetting();
        mInvenListArray[Page].Refresh();
    }

    private void TopInfoSetting() => mTopInfo[Page].Setinfo(
        mInvenTabIndx == HELPERS
            ? mCharacterInven.Find(helper => helper.mTable.index == selected[0])
            : mPiecesInven.Find(pieces => pieces.mIndex == selected[1]),
        OnActionCallBack);

    private void OnScrollUpdateItem(int i, Node cell) => cell.Get<UIScrollItemInvenItem>()?.SetInfo(
        selected[Page],
        mInvenTabIndx == HELPERS ? mCharacterInven.ElementAtOrDefault(i) : mPiecesInven.ElementAtOrDefault(i),
        OnSelectItemCallBack);

    private void RefreshTabBadges()
    {
        for (int i = 0; i < mTabBadge.Length; i++)
            mTabBadge[i].Active = Bag.GetInvenBadge(i);
    }
}
