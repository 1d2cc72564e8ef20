namespace Game.Simulation;

/// <summary>How a task reads its list of stages.</summary>
public enum StageStepType
{
    /// <summary>The first entry only.</summary>
    Single,

    /// <summary>All stages from the first entry to the second.</summary>
    Sequence,

    /// <summary>The entries in their order.</summary>
    Assignment,
}
