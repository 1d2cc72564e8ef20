namespace Shared.Rows;

/// <summary>A page of help.</summary>
public struct TutorialPageTable
{
    /// <summary>0 shows pictures, 1 a film.</summary>
    public short type;
    public int index;
    [TextId] public int desc;
    public string[]? fileName;
}
