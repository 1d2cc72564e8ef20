namespace Game.Town;

/// <summary>The town, its people's tasks, and the stars that repair it.</summary>
public sealed class LobbyBGManager : Singleton<LobbyBGManager>, IPlayerService
{
    /// <summary>With more than these an errand is done.</summary>
    private const short MOST_STARS_OPEN = 2;

    /// <summary>The furniture of each floor, the lowest first.</summary>
    private readonly List<int> mListFloor = [];

    /// <summary>Furniture that the player owns.</summary>
    private readonly List<int> mListHaveTheme = [];

    // Furniture and floors whose gift was received.
    private readonly List<int> mListReceivedThemeReward = [];
    private readonly List<int> mListReceivedFloor = [];

    /// <summary>A town that came before the lobby was there.</summary>
    private RSFloorAllPacketBody? kept;

    /// <summary>Errands that can be run today.</summary>
    private readonly Dictionary<int, SubMission> missions = [];

    /// <summary>Errands of today and tomorrow, as the server told of them.</summary>
    private UserSubMissionStage? mSubAll;

    /// <summary>The most floors that a town can have.</summary>
    public int MaxFloor { get; private set; } = 6;

    /// <summary>The task that is being played.</summary>
    public int mLastSubMissionID;

    /// <summary>Repairs of the top floor.</summary>
    public short mStep { get; private set; }
    public short mStar { get; private set; }

    /// <summary>Stars that the server has told of, but that are still to be shown.</summary>
    public short mStar_Reserved { get; private set; }

    public void Forget()
    {
        Reset();
        missions.Clear();
        mSubAll = null;
        mStar = mStar_Reserved = 0;
    }

    /// <summary>The town will be told anew.</summary>
    public void Reset() => SetFloors(new RSFloorAllPacketBody());

    /// <summary>Takes the town, at once or when the lobby is there.</summary>
    public void SaveFloorData(RSFloorAllPacketBody data)
    {
        kept = data;
        if (GameSceneManager.Instance.GetCurSceneType() > GameSceneType.PatchScene)
            AllDataWrapping();
    }

    public void AllDataWrapping()
    {
        if (kept is { } town)
            SetFloors(town);
        kept = null;
    }

    public void SetMaxFloor(int n) => MaxFloor = n;

    public void SetStar(short star, bool isReserve)
    {
        if (isReserve)
        {
            mStar_Reserved = star;
            return;
        }
        mStar = star;
        UIEvent.Invoke<EventGoodsChange>();
    }

    /// <summary>Whether the furniture was new to the player.</summary>
    public bool AddHaveTheme(int themeId)
    {
        if (mListHaveTheme.Contains(themeId))
            return false;
        mListHaveTheme.Add(themeId);
        UpdateLocalFloor();
        return true;
    }

    private void SetFloors(RSFloorAllPacketBody town)
    {
        mStep = town.step;
        Fill(mListFloor, town.floors);
        Fill(mListHaveTheme, town.themes);
        Fill(mListReceivedThemeReward, town.rewards);
        Fill(mListReceivedFloor, town.fRewards);
    }

    private void UpdateLocalFloor() => LocalModeManager.Instance.UpdateFloorAll(
        [.. mListFloor], mStep, [.. mListHaveTheme], [.. mListReceivedThemeReward]);

    private static void Fill(List<int> list, int[] ids)
    {
        list.Clear();
        list.AddRange(ids);
    }

    public void ReceiveSubMissions(long expire, SubMission[]? today, SubMission[]? tomorrow)
    {
        mSubAll = new UserSubMissionStage { mExpire = expire, mToday = today, mTomorrow = tomorrow };
        missions.Clear();
        foreach (SubMission errand in today ?? [])
        {
            if (errand.done <= MOST_STARS_OPEN)
                missions[errand.missionId] = errand;
        }
    }

    /// <summary>The errand that was played is done.</summary>
    public void OnCompleteSubMission()
    {
        missions.Remove(mLastSubMissionID);
        UIEvent.Invoke<EventChangeSubMission>();
    }

    public SubMission? GetSubMissionData(int id) => missions.GetValueOrDefault(id);
    public void SetSubMissionData(int id, SubMission data) => missions[id] = data;
}
