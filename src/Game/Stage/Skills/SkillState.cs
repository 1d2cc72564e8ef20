namespace Game.Stage.Skills;

public enum SkillState
{
    None = 0,

    /// <summary>It collects its charge, and waits to be used.</summary>
    CoolTime = 1,

    /// <summary>It looks for its target.</summary>
    Casting = 2,
    Action = 3,
}
