namespace Game.Town;

/// <summary>An errand that somebody on a whole floor asks for.</summary>
public sealed record SubMissionData(int id, short done, SubMissionTable tableData, int floor);

// Errands: the server tells those of today and tomorrow, and they are spread over the whole floors.
public sealed partial class LobbyBGManager
{
    /// <summary>With more stars than these an errand is done.</summary>
    private const short MOST_STARS_OPEN = 2;
    private const int MOST_TRIES = 4;
    private const float SECONDS_BETWEEN_TRIES = 3;
    private const string DAY_ENDS = "SetSubMissionTomorrow";
    private const string ASK_AGAIN = "RequestFloorSubMissionAll";

    /// <summary>As they were dealt. The first is the one that the player is led to.</summary>
    private readonly List<SubMissionData> mListSubMission = [];

    /// <summary>Errands of today and tomorrow, as the server told of them.</summary>
    private UserSubMissionStage? mSubAll;
    private bool mIsRequestedSubMission;
    private int mCntReqSubMission;
    private double mLastTimeReqSubMission;

    /// <summary>When new ones may be asked for, in server seconds.</summary>
    private long mTimeToRequestSubMission;

    /// <summary>The errand that was begun last.</summary>
    public SubMissionTable? mLastSubMissionTable { get; set; }
    public int mLastSubMissionID => mLastSubMissionTable?.index ?? 0;
    public short mLastSubMissionStage => mLastSubMissionTable?.stageId ?? 0;

    /// <summary>When today's errands are over, in server seconds.</summary>
    public long mTimeExpireSubMission => mSubAll?.mExpire ?? 0;
    public int SubMissionCnt => mListSubMission.Count;

    public bool mIsDoingSubMission
    {
        get
        {
            UserManager.Instance.GetLastSelectStage(out StageModeType mode, out _, out _);
            return mode == StageModeType.Mission;
        }
    }

    public int mDoingSubMissionID => mIsDoingSubMission ? mLastSubMissionID : 0;

    /// <summary>Asks for the errands, unless that was done just now or is too early.</summary>
    public void RequestFloorSubMissionAll()
    {
        double now = App.Current.Now(Clock.Wall);
        if (GameTableManager.Instance.ContentsConf is null or { subMission: 0 } || mIsRequestedSubMission || LocalModeManager.IsLocal || IsTest
            || mTimeToRequestSubMission > ServerClock.Seconds || mCntReqSubMission >= MOST_TRIES
            || (mCntReqSubMission > 0 && now - mLastTimeReqSubMission < SECONDS_BETWEEN_TRIES))
            return;
        mCntReqSubMission++;
        mLastTimeReqSubMission = now;
        mIsRequestedSubMission = true;
        WebManager.Instance.AskAside(() => WebManager.Instance.RequestSubMissionAll(reply =>
        {
            mIsRequestedSubMission = false;
            if (reply.success)
                mCntReqSubMission = 0;
            else
                UIUtils.WebErrPopup(reply.code);
        }));
    }

    public void ReceiveSubMissions(long expire, SubMission[]? today, SubMission[]? tomorrow) =>
        ReceiveSubMissions(new UserSubMissionStage { mExpire = expire, mToday = today, mTomorrow = tomorrow });

    /// <summary>Without an answer the errands that are known stay.</summary>
    public void ReceiveSubMissions(UserSubMissionStage? subAll)
    {
        mIsRequestedSubMission = false;
        if (subAll == null)
            return;
        mSubAll = subAll;
        SetSubMissionExpireTime(subAll);
        SetSubMissionToday();
    }

    /// <summary>Deals the errands of this day anew, as when another floor has become whole.</summary>
    public void SetSubMissionToday()
    {
        if (mSubAll is { } all)
            SetSubMission(all.mExpire == 0 || ServerClock.Seconds < all.mExpire ? all.mToday : all.mTomorrow);
        UIEvent.Invoke<EventChangeSubMission>();
    }

    /// <summary>The day is over.</summary>
    public void SetSubMissionTomorrow()
    {
        SetSubMission(mSubAll?.mTomorrow);
        UIEvent.Invoke<EventChangeSubMission>();
    }

    /// <summary>Spreads a list over the whole floors.</summary>
    public void SetSubMission(SubMission[]? subs)
    {
        if (subs is not { Length: > 0 } || GameTableManager.Instance.ContentsConf is { subMission: 0 })
            return;
        List<SubMissionData> dealt = ErrandDeal.Spread(
            RowsOf(subs), mListSubMission, CountWholeFloors(), GetFloorIndexsByCharacter, ServerClock.PlayersTime.DayOfYear);
        mListSubMission.Clear();
        // What is done had its share of the floors, too: without it, others would move.
        mListSubMission.AddRange(dealt.Where(errand => errand.done <= MOST_STARS_OPEN));
        KeepErrands();
        View?.UpdateSubMissions();
    }

    /// <summary>The whole floors where somebody lives, from the top down.</summary>
    public List<int> GetFloorIndexsByCharacter(int characterId)
    {
        List<int> floors = [];
        for (int floor = ownFloors.Count - 1; floor >= 0; floor--)
        {
            if (IsOwnFloorWhole(floor) && GameTableManager.Instance.GetFloorTable(ownFloors[floor], out FloorTable? row)
                && row!.Value.npcList?.Contains(characterId) == true)
                floors.Add(floor);
        }
        return floors;
    }

    public int GetFloorIndexByCharacter(int characterId) => GetFloorIndexsByCharacter(characterId) is [var first, ..] ? first : -1;

    public SubMissionData? GetCurSubMission() => mListSubMission.FirstOrDefault();
    public int GetCurSubMissionId() => GetCurSubMission()?.id ?? 0;
    public int GetCurSubMissionCharacterId() => GetCurSubMission()?.tableData.provider ?? 0;
    public SubMissionData? GetSubMissionData(int id) => mListSubMission.Find(errand => errand.id == id);

    /// <summary>Whether somebody on the floor has an errand to give.</summary>
    public bool HasSubMission(int floorIDX) => IsGivingErrands && mListSubMission.Exists(errand => errand.floor == floorIDX);

    /// <summary>What somebody on a floor asks for now; 0 when it is nothing.</summary>
    public int GetActiveSubMissionIDByCharacter(int floorIDX, int characterId) => !IsGivingErrands
        ? 0
        : mListSubMission.Find(errand => errand.floor == floorIDX && errand.tableData.provider == characterId)?.id ?? 0;

    public int GetActiveSubMissionIDByCharacter(int characterId) =>
        mListSubMission.Find(errand => errand.tableData.provider == characterId)?.id ?? 0;

    /// <summary>Leads to the stage of an errand.</summary>
    public void OnClickSubMission(int subMissionID)
    {
        if (GetSubMissionData(subMissionID) is not { } errand)
            return;
        mLastSubMissionTable = errand.tableData;
        if (mPlayCallBack == null)
            return;
        UserManager.Instance.SetLastSelectStage(StageModeType.Mission, errand.tableData.stageId);
        mPlayCallBack();
    }

    /// <summary>Starts the stage that was chosen last. Whoever shows the lobby's play button sets it.</summary>
    public Action? mPlayCallBack { get; set; }

    /// <summary>The errand that was begun last has all its stars.</summary>
    public void OnCompleteSubMission() => CompleteSubMission(mLastSubMissionID);

    /// <summary>The errand that was begun last has brought stars, but not all of them.</summary>
    public void OnProgressSubMission(short stars)
    {
        int at = mListSubMission.FindIndex(errand => errand.id == mLastSubMissionID);
        if (at < 0 || mListSubMission[at].done >= stars)
            return;
        mListSubMission[at] = mListSubMission[at] with { done = stars };
        SetTold(mLastSubMissionID, stars);
    }

    public void CompleteSubMission(int subMissionID)
    {
        RemoveSubMission(subMissionID);
        UIEvent.Invoke<EventChangeSubMission>();
    }

    public void RemoveSubMission(int id)
    {
        if (mListSubMission.RemoveAll(errand => errand.id == id) == 0)
            return;
        SetTold(id, MOST_STARS_OPEN + 1);
        KeepErrands();
        View?.UpdateSubMissions();
    }

    /// <summary>Another deal before the server's next list mustn't bring back what was before.</summary>
    private void SetTold(int id, short stars)
    {
        foreach (SubMission told in mSubAll?.mToday ?? [])
        {
            if (told.missionId == id)
                told.done = stars;
        }
    }

    private bool IsGivingErrands => !IsDreaming && !LocalModeManager.IsLocal;

    private void SetSubMissionExpireTime(UserSubMissionStage all)
    {
        if (all.mExpire == 0)
            return;
        long askAt = all.mExpire + UserManager.Instance.GetUserKey() % 100;
        // Whoever has just begun may be asked for something before the day is over.
        mTimeToRequestSubMission = all.mToday is { Length: > 0 } ? askAt : 0;
        long now = ServerClock.Seconds;
        if (all.mExpire > now)
            WebManager.Instance.After(all.mExpire - now, SetSubMissionTomorrow, DAY_ENDS, Clock.Wall);
        if (askAt > now)
            WebManager.Instance.After(askAt - now, RequestFloorSubMissionAll, ASK_AGAIN, Clock.Wall);
    }

    /// <summary>Whoever has logged out isn't asked for.</summary>
    private static void ForgetNextDay()
    {
        WebManager.Instance.CallOff(DAY_ENDS);
        WebManager.Instance.CallOff(ASK_AGAIN);
    }

    private void ForgetErrandTimes()
    {
        (mIsRequestedSubMission, mCntReqSubMission) = (false, 0);
        (mLastTimeReqSubMission, mTimeToRequestSubMission) = (0, 0);
    }

    private static IEnumerable<(SubMission, SubMissionTable)> RowsOf(SubMission[] told)
    {
        foreach (SubMission errand in told)
        {
            if (GameTableManager.Instance.GetSubMissionTable(errand.missionId, out SubMissionTable? row))
                yield return (errand, row!);
        }
    }

    private bool IsOwnFloorWhole(int floor) => floor < ownFloors.Count - 1 || ownStep >= mMaxStep;
    private int CountWholeFloors() => ownStep >= mMaxStep ? ownFloors.Count : Math.Max(0, ownFloors.Count - 1);

    private void KeepErrands() => LocalModeManager.Instance.UpdateSubMissions(
        mSubAll?.mExpire ?? 0, mListSubMission.GroupBy(errand => errand.floor).ToDictionary(floor => floor.Key, floor => floor.Select(errand => errand.id).ToList()));
}
