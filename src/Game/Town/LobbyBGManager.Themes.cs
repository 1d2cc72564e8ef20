namespace Game.Town;

// Furniture: what the player owns, what he could buy, and which floor gets it.
public sealed partial class LobbyBGManager
{
    /// <summary>Stands for no furniture at all.</summary>
    public const int mNoneThemeID = 90000;

    private const short NOT_FOR_SALE = 0;

    /// <summary>The first furniture is everybody's, and so no choice as long as it isn't sold.</summary>
    private static readonly int[] Everybodys = [90100, 91000];

    /// <summary>In the order in which it came.</summary>
    private readonly List<int> mListHaveTheme = [];

    /// <summary>What can be put on a floor, and what is for sale.</summary>
    private readonly List<FloorTable> mListSelectableFloor = [];
    private readonly List<FloorTable> mListBuyableFloor = [];

    /// <summary>The floor that gets other furniture, from 0; the one above the top is built anew.</summary>
    public int SelectedFloorIDX_ToChange { get; set; }
    public int SelectedFloor_ToChange => SelectedFloorIDX_ToChange + 1;

    /// <summary>Furniture that the player owns and that stands nowhere; 0 for none.</summary>
    public int UnusedTheme => mListSelectableFloor.Find(row => !IsUsingTheme(row.index)).index;

    /// <summary>The event in which floors are furnished anew for less, while it runs.</summary>
    public static EventMasterData? ChangeSale => UserManager.Instance.GetEventMasterData(UserManager.Instance.IsOpenedEvent(LimitedEvent.CHANGESALE));

    /// <summary>What it costs now to furnish a floor anew.</summary>
    public static int ChangeCostNow => ChangeSale?.param2 ?? GameTableManager.Instance.ContentsConf?.themeChangeCost ?? 0;

    /// <summary>The page of furniture that the player looked at last.</summary>
    public UIWindowMapTheme.TAB mThemeTab { get; set; }

    /// <summary>Whether cheap furniture comes first.</summary>
    public bool IsCostAscendingOrder
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            SortBuyableTheme();
        }
    } = true;

    /// <summary>Nobody owns or uses anything that could go on a further floor.</summary>
    public bool IsNoMoreExpendable() => mListBuyableFloor.Count == 0
        && mListSelectableFloor.TrueForAll(row => row.themeList == NOT_FOR_SALE || IsUsingTheme(row.index));

    public bool IsHavingTheme(int themeId) => mListHaveTheme.Contains(themeId);

    /// <summary>Whether the furniture was new to the player.</summary>
    public bool AddHaveTheme(int themeId)
    {
        bool isNew = !IsHavingTheme(themeId);
        if (isNew)
        {
            mListHaveTheme.Add(themeId);
            int offer = mListBuyableFloor.FindIndex(row => row.index == themeId);
            if (offer >= 0)
            {
                mListSelectableFloor.Add(mListBuyableFloor[offer]);
                mListBuyableFloor.RemoveAt(offer);
                SortAllFloor();
            }
        }
        UpdateLocalFloor();
        return isNew;
    }

    public List<FloorTable> GetThemeTableList(bool isShop) => isShop ? mListBuyableFloor : mListSelectableFloor;

    public FloorTable? GetThemeTable(bool isShop, int index) =>
        GetThemeTableList(isShop) is var list && index >= 0 && index < list.Count ? list[index] : null;

    /// <summary>Finds anew what is owned and what is for sale.</summary>
    public void SetSelectableFloor()
    {
        mListSelectableFloor.Clear();
        mListBuyableFloor.Clear();
        foreach (FloorTable row in GameTableManager.Instance.GetAllFloor())
        {
            bool isOwned = IsHavingTheme(row.index);
            if (isOwned && !(row.themeList == NOT_FOR_SALE && Everybodys.Contains(row.index)))
                mListSelectableFloor.Add(row);
            else if (!isOwned && IsForSale(row))
                mListBuyableFloor.Add(row);
        }
        SortAllFloor();
    }

    public void SortAllFloor()
    {
        SortHavingFloor();
        SortBuyableTheme();
    }

    /// <summary>What stands nowhere comes first, then that of the highest floor.</summary>
    public void SortHavingFloor() => Sort(mListSelectableFloor, rows => rows
        .OrderBy(row => IsUsingTheme(row.index))
        .ThenBy(row => IsUsingTheme(row.index) ? -LowestFloorOf(row.index) : row.goldPrice));

    /// <summary>Special offers come first, then what can be bought, by price, then the rest by when it can.</summary>
    public void SortBuyableTheme()
    {
        int stage = UserManager.Instance.GetBestStageNormalNum();
        int direction = IsCostAscendingOrder ? 1 : -1;
        Sort(mListBuyableFloor, rows => rows
            .OrderBy(row => row.themeList != FloorTable.SOLD_AT_TIMES)
            .ThenBy(row => row.stageLimit >= stage)
            .ThenBy(row => row.stageLimit >= stage ? row.stageLimit : direction * row.goldPrice));
    }

    /// <param name="type">0 pays with coins, 1 with gems.</param>
    public void RequestFloorBuyTheme(int theme, short type, Action<RSCallBackData> callback)
    {
        if (IsTest)
            callback(new RSCallBackData(0, success: true));
        else
            WebManager.Instance.RequestFloorBuyTheme(theme, type, callback);
    }

    /// <param name="floor">From 1.</param>
    public void RequestFloorChangeTheme(short floor, int theme, Action<RSCallBackData> callback)
    {
        if (IsTest)
        {
            UpdateRewardThemes([.. mListReceivedThemeReward.Union([theme])]);
            callback(new RSCallBackData(0, success: true));
        }
        else
        {
            WebManager.Instance.RequestFloorChangeTheme(floor, theme, callback);
        }
    }

    /// <summary>Lets the player choose from his own furniture for the chosen floor.</summary>
    public static void OpenSelectThemePopup() => UIWindowMapTheme.Open(isReopen: false, UIWindowMapTheme.TAB.MyTheme);

    /// <summary>Shows what is for sale. What the player owns could go where there is room, or on the open floor.</summary>
    public void OpenThemeShopPopup()
    {
        // Nobody could get the bakery back.
        SelectedFloorIDX_ToChange = IsExpandableFloor ? mCurMaxFloor : Math.Max(1, mCurFloorIDX);
        UIWindowMapTheme.Open(isReopen: false, UIWindowMapTheme.TAB.Shop);
    }

    [Opens(Shortcuts.THEMESHOP)]
    private static void OpenThemeShop() => Instance.OpenThemeShopPopup();

    /// <summary>Furnishes the chosen floor, or builds it when there is none yet.</summary>
    public void SelectTheme(int themeID)
    {
        if (IsExpandingFloor)
        {
            ownStep = 0;
            ownFloors.Add(themeID);
            SetCurMaxFloor(ownFloors.Count);
            View?.OnAddedFloor();
        }
        else if (SelectedFloorIDX_ToChange >= 0 && SelectedFloorIDX_ToChange < ownFloors.Count)
        {
            ownFloors[SelectedFloorIDX_ToChange] = themeID;
            SortHavingFloor();
            View?.SelectTheme(SelectedFloorIDX_ToChange);
            // Others live there now.
            SetSubMissionToday();
        }
        UpdateLocalFloor();
    }

    private static bool IsForSale(in FloorTable row)
    {
        if (row.index == mNoneThemeID || row.themeList == NOT_FOR_SALE)
            return false;
        long now = UserManager.Instance.GetCurrentServerTimeLong();
        return row.themeList != FloorTable.SOLD_AT_TIMES || (row.saleBeginTime < now && now < row.saleEndTime);
    }

    private int LowestFloorOf(int theme) => mListThemeId.IndexOf(theme);

    private static void Sort(List<FloorTable> rows, Func<IEnumerable<FloorTable>, IEnumerable<FloorTable>> order)
    {
        FloorTable[] sorted = [.. order(rows)];
        rows.Clear();
        rows.AddRange(sorted);
    }
}
