namespace Shared.Rows;

/// <summary>The side to which a piece is turned.</summary>
[Flags]
public enum BlockAnchor
{
    Center = 0,
    Left = 1,
    Right = 2,
    Top = 4,
    Bottom = 8,
    TopLeft = Top | Left,
    TopRight = Top | Right,
    BottomLeft = Bottom | Left,
    BottomRight = Bottom | Right,
}
