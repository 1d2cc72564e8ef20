namespace Game.Simulation;

/// <summary>One row for each stage, or one for each play.</summary>
public enum LogForamtType
{
    Summery,
    Raw,
}
