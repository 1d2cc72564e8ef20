namespace Shared.Rows;

/// <summary>Where the board moves when its next phase begins.</summary>
public enum PhaseWayType
{
    None,
    Right,
    Left,
    Up,
    Down,
}
