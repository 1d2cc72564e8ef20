namespace Shared.Rows;

/// <summary>The cells that a blast reaches, or that a collecting piece covers.</summary>
public struct BlockExplodeRangeData
{
    public int index;

    /// <summary>Rectangles: offset and reach in x, then in y. A reach of 1 is the cell itself, below 0 the whole board.</summary>
    public Vector4[]? coordinate1;

    /// <summary>Single cells by their offset.</summary>
    public Vector2[]? coordinate2;
}
