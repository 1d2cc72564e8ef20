namespace Game.Stage;

/// <summary>How a booster or skill takes over the board and gives it back.</summary>
public enum BoosterModeType
{
    /// <summary>It waits for its target.</summary>
    InputMode,
    InputExit,

    /// <summary>It acts.</summary>
    ActionMode,
    ActionExit,
}
