namespace Game.Puzzle.Goals;

/// <summary>Why a stage was lost.</summary>
public enum Defeat
{
    None,

    /// <summary>The moves or seconds were used up.</summary>
    LimitOut,

    /// <summary>However often the board was mixed, it had no move.</summary>
    NoMove,

    /// <summary>An obstacle got where it wanted to go, such as a climber to the top.</summary>
    Overrun,
}
