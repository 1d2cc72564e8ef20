namespace Game.Puzzle.Goals;

/// <summary>What follows once a board has come to rest.</summary>
public enum Ruling
{
    PlayOn,

    /// <summary>This board's goals are reached, and another board waits.</summary>
    NextBoard,
    Won,

    /// <summary>The moves or seconds are used up.</summary>
    LimitOut,
}
