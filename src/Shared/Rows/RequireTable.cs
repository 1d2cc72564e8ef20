namespace Shared.Rows;

/// <summary>The pieces that a helper needs for each level.</summary>
public struct RequireTable
{
    public short[]? lv;
    public int index;
}
