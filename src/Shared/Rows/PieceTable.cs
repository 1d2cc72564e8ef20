namespace Shared.Rows;

/// <summary>A piece of something that is put together from several.</summary>
public struct PieceTable
{
    /// <summary>What the piece belongs to.</summary>
    public short target;

    /// <summary>1 makes <see cref="target"/>, 2 a helper by chance, 3 nothing.</summary>
    public short targetType;
    public int index;

    /// <summary>What lies behind it in the bag.</summary>
    [Picture] public string imgBG;

    /// <summary>Whose piece it is.</summary>
    [Picture] public string imgTop;
}
