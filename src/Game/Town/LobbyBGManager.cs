namespace Game.Town;

/// <summary>
/// The player's tower: its floors, what they are furnished with, and how far the top one is repaired. While another
/// town is shown, his own goes on behind it.
/// </summary>
public sealed partial class LobbyBGManager : Singleton<LobbyBGManager>, IPlayerService
{
    private const int STEPS_WITHOUT_TABLES = 30;
    private const int FLOORS_WITHOUT_TABLES = 6;

    private readonly List<int> ownFloors = [];
    private short ownStep;

    /// <summary>The town as it was told last; it can be put back after a lesson.</summary>
    private RSFloorAllPacketBody? mRSFloorAll;

    // Furniture and floors whose gift was received. Floors count from 1.
    private readonly List<int> mListReceivedThemeReward = [];
    private readonly List<int> mListReceivedFloor = [];

    /// <summary>The furniture of each floor that is shown, the lowest first.</summary>
    public List<int> mListThemeId => shownFloors ?? ownFloors;

    /// <summary>Repairs of the top floor that is shown. All others are whole.</summary>
    public int mStep => IsDreaming ? mMaxStep : ownStep;

    public int mMaxStep => GameTableManager.Instance.ContentsConf?.maxStep ?? STEPS_WITHOUT_TABLES;

    /// <summary>The most floors that a town can have.</summary>
    public int MaxFloor { get; private set; } = FLOORS_WITHOUT_TABLES;

    /// <summary>How many floors are shown.</summary>
    public int mCurMaxFloor { get; private set; }
    public int mCurMaxFloorIndex => mCurMaxFloor - 1;
    public int mCurMaxFloorThemeID => GetThemeID(mCurMaxFloorIndex);

    /// <summary>The floor that is open, from 0. One past the top is the room for a new floor.</summary>
    public int mCurFloorIDX { get; private set; }
    public int mDownFloorIDX { get; private set; }
    public int mUpFloorIDX { get; private set; }

    /// <summary>Whether the server has told of this town.</summary>
    public bool mIsReceived { get; set; }

    /// <summary>Whether the town is only played with, as in visual scenes: nobody has to be asked then.</summary>
    public bool IsTest => WebManager.IsForNobody;

    private static UIWindowLobbyBG? View => UIWindowLobbyBG.mInst;

    public void Forget()
    {
        Reset();
        ForgetNextDay();
        SetFloors([], 0, [], [], []);
        mRSFloorAll = null;
        mSubAll = null;
        mListSubMission.Clear();
        mStar = mStar_Reserved = 0;
        AutoBuyCnt = 0;
    }

    /// <summary>The town will be told anew. Until then it stays as it is.</summary>
    public void Reset()
    {
        ForgetErrandTimes();
        mIsReceived = false;
        EndPreview();
        SetCurMaxFloor(ownFloors.Count);
        mListSelectableFloor.Clear();
        mListBuyableFloor.Clear();
        IsCostAscendingOrder = true;
    }

    /// <summary>Takes the town, at once or when the lobby is there.</summary>
    public void SaveFloorData(RSFloorAllPacketBody data)
    {
        mRSFloorAll = data;
        if (GameSceneManager.Instance.GetCurSceneType() > GameSceneType.PatchScene)
            AllDataWrapping();
    }

    public void AllDataWrapping()
    {
        if (mRSFloorAll is not { } town)
            return;
        bool isNews = ownStep != town.step || !ownFloors.SequenceEqual(town.floors.Take(MaxFloor));
        int open = mCurFloorIDX;
        SetFloors(town.floors, town.step, town.themes, town.rewards, town.fRewards);
        if (!isNews)
            SetCurFloorIDX(open);
        // The errands may have come before the floors of those who ask for them.
        SetSubMissionToday();
        // Whoever signs in again in the middle of the lobby may have built elsewhere.
        if (isNews && !IsDreaming)
            View?.RefreshAll(focusMaxTheme: true, bOtherTheme: true);
    }

    public void SetFloors(int[]? floors, int step, int[]? themes, int[]? rewards, int[]? fRewards)
    {
        ownStep = (short)step;
        ownStars = null;
        Fill(ownFloors, floors?.Take(MaxFloor));
        Fill(mListHaveTheme, themes);
        if (!IsDreaming)
        {
            SetCurMaxFloor(ownFloors.Count);
            SetCurFloorIDX(mCurMaxFloorIndex);
        }
        Fill(mListReceivedThemeReward, rewards);
        Fill(mListReceivedFloor, fRewards);
    }

    public void SetMaxFloor(int n) => MaxFloor = n;

    public void SetCurMaxFloor(int floor)
    {
        if (mCurMaxFloor == floor)
            return;
        mCurMaxFloor = floor;
        UIEvent.Invoke<EventFloorBtn>();
        if (mListSelectableFloor.Count + mListBuyableFloor.Count > 0)
            SortAllFloor();
        else
            SetSelectableFloor();
    }

    public void SetCurFloorIDX(int idx)
    {
        mCurFloorIDX = Math.Clamp(idx, 0, Math.Max(0, mCurMaxFloor));
        mDownFloorIDX = Math.Max(0, mCurFloorIDX - 1);
        mUpFloorIDX = mCurFloorIDX < mCurMaxFloorIndex ? mCurFloorIDX + 1 : mCurFloorIDX;
    }

    public int GetCurFloorIDX() => mCurFloorIDX;

    public int GetThemeID(int floorIdx) => floorIdx >= 0 && floorIdx < mListThemeId.Count ? mListThemeId[floorIdx] : 0;

    public FloorTable? GetFloorTable(int floorIDX) =>
        GameTableManager.Instance.GetFloorTable(GetThemeID(floorIDX), out FloorTable? row) ? row : null;

    public bool IsUsingTheme(int themeId) => mListThemeId.Contains(themeId);

    /// <summary>How many repairs of a floor are done.</summary>
    public int GetThemeStep(int floorIdx) => floorIdx < mCurMaxFloorIndex ? mMaxStep : mStep;

    public bool IsWhole(int floorIdx) => floorIdx >= 0 && floorIdx < mListThemeId.Count && GetThemeStep(floorIdx) >= mMaxStep;

    /// <summary>Keeps the player's own town for playing without the server, and for coming back to it.</summary>
    public void UpdateLocalFloor()
    {
        mRSFloorAll = new RSFloorAllPacketBody
        {
            floors = [.. ownFloors], step = ownStep, themes = [.. mListHaveTheme],
            rewards = [.. mListReceivedThemeReward], fRewards = [.. mListReceivedFloor],
        };
        LocalModeManager.Instance.UpdateFloorAll(mRSFloorAll);
    }

    private static void Fill(List<int> list, IEnumerable<int>? ids)
    {
        list.Clear();
        list.AddRange(ids ?? []);
    }
}
