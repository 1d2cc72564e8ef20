namespace Shared.Rows;

/// <summary>What it takes a helper to learn more.</summary>
public struct RequireTable
{
    /// <summary>How often he has to be drawn from one level to the next. The second entry leads to level 2; the first isn't read.</summary>
    public short[]? lv;
    public int index;
}
