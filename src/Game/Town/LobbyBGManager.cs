namespace Game.Town;

/// <summary>The town and its tasks. It isn't built yet.</summary>
public sealed class LobbyBGManager : Singleton<LobbyBGManager>
{
    private readonly Dictionary<int, SubMission> missions = [];

    /// <summary>The task that is being played.</summary>
    public int mLastSubMissionID;

    public SubMission? GetSubMissionData(int id) => missions.GetValueOrDefault(id);
    public void SetSubMissionData(int id, SubMission data) => missions[id] = data;
}
