namespace Game.Town;

/// <summary>The town, its people's tasks, and the stars that repair it.</summary>
public sealed class LobbyBGManager : Singleton<LobbyBGManager>, IPlayerService
{
    /// <summary>Furniture that the player owns.</summary>
    private readonly List<int> mListHaveTheme = [];

    private readonly Dictionary<int, SubMission> missions = [];

    /// <summary>The task that is being played.</summary>
    public int mLastSubMissionID;

    public short mStar { get; private set; }

    /// <summary>Stars that the server has told of, but that are still to be shown.</summary>
    public short mStar_Reserved { get; private set; }

    public void Forget()
    {
        Reset();
        missions.Clear();
        mStar = mStar_Reserved = 0;
    }

    /// <summary>The town will be told anew.</summary>
    public void Reset() => mListHaveTheme.Clear();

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
        return true;
    }

    public SubMission? GetSubMissionData(int id) => missions.GetValueOrDefault(id);
    public void SetSubMissionData(int id, SubMission data) => missions[id] = data;
}
