namespace Shared.Rows;

/// <summary>A piece of something that is put together from several.</summary>
public struct PieceTable
{
    /// <summary>What the piece belongs to.</summary>
    public short target;
    public short targetType;
    public int index;
    [Picture] public string imgBG;
    [Picture] public string imgTop;
}
