namespace Game.Stage;

/// <summary>How far a stage has come.</summary>
public enum StageState
{
    Idle = 0,
    Started = 1,
    Finished = 2,
    PhaseTransStarted = 3,
    PhaseTransFinished = 4,
    PhaseTrans = 5,
    Paused = 6,
}
