namespace Game.Player.Model;

/// <summary>The stages of today and of tomorrow.</summary>
public sealed class UserSpecialMissionStage
{
    /// <summary>When today is over, in server seconds.</summary>
    public long mExpire;
    public SpecialMission[]? mToday;
    public SpecialMission[]? mTomorrow;
}

/// <summary>The errands of today and of tomorrow. The town keeps them.</summary>
public sealed class UserSubMissionStage
{
    /// <summary>When today is over, in server seconds.</summary>
    public long mExpire;
    public SubMission[]? mToday;
    public SubMission[]? mTomorrow;
}
