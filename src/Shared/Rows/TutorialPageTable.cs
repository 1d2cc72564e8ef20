namespace Shared.Rows;

/// <summary>A page of help.</summary>
public struct TutorialPageTable
{
    /// <summary>0 shows pictures, 1 a film.</summary>
    public short type;
    public int index;
    [TextId, FitsInto(46, 780, 3)] public int desc;

    /// <summary>Several pictures take turns.</summary>
    public string[]? fileName;
}
