namespace Game.Stage;

/// <summary>The stages of today and of tomorrow.</summary>
public sealed class UserSpecialMissionStage
{
    /// <summary>When today is over, in server seconds.</summary>
    public long mExpire;
    public SpecialMission[]? mToday;
    public SpecialMission[]? mTomorrow;
}
