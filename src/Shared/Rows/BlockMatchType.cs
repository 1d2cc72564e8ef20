namespace Shared.Rows;

/// <summary>The shape of a match.</summary>
public enum BlockMatchType
{
    None,
    Swap,
    Horizontal,
    Vertical,
    TShape,
    LShape,
    Square,
}
