namespace Game.Town;

/// <summary>The town and its tasks. It isn't built yet.</summary>
public sealed class LobbyBGManager : Singleton<LobbyBGManager>
{
    private readonly Dictionary<int, SubMission> missions = [];

    /// <summary>The most floors that a town can have.</summary>
    public int MaxFloor { get; private set; } = 6;

    /// <summary>The task that is being played.</summary>
    public int mLastSubMissionID;

    public void SetMaxFloor(int n) => MaxFloor = n;

    public SubMission? GetSubMissionData(int id) => missions.GetValueOrDefault(id);
    public void SetSubMissionData(int id, SubMission data) => missions[id] = data;
}
