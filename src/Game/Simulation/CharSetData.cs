namespace Game.Simulation;

/// <summary>A character that takes part in a simulated play.</summary>
public sealed class CharSetData
{
    public int ID;
    public int level = 1;
    public SkillTimingType skillTiming;
}
