namespace Engine.Drawing;

/// <summary>Where a filled sprite begins.</summary>
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,
    Clockwise,
    Counterclockwise,
}
