namespace Shared.Rows;

/// <summary>The colour of a piece, or which colours an obstacle answers to.</summary>
public enum BlockColor
{
    Blue,
    Green,
    Orange,
    Purple,
    Red,
    Yellow,
    Brown,
    White,
    Black,
    Random,
    None,
}
