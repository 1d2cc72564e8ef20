namespace Game.Simulation;

/// <summary>When a simulated character uses its skill.</summary>
public enum SkillTimingType
{
    Default,
    Random,
    Limited,
}
