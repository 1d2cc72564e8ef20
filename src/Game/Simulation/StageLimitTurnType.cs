namespace Game.Simulation;

/// <summary>Whose limit of turns holds: the simulator's or the stage's own.</summary>
public enum StageLimitTurnType
{
    None,
    Limit,
}
