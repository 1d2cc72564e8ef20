namespace Game.Town;

/// <summary>The errands of today and of tomorrow.</summary>
public sealed class UserSubMissionStage
{
    /// <summary>When today is over, in server seconds.</summary>
    public long mExpire;
    public SubMission[]? mToday;
    public SubMission[]? mTomorrow;
}
