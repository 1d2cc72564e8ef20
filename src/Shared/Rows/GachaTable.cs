namespace Shared.Rows;

/// <summary>A lot in a draw. Those of one type are drawn from together.</summary>
public struct GachaTable
{
    public short type;
    public int index;

    /// <summary>Its weight among all lots of the draw.</summary>
    public int probability;
    [RefersTo<ItemTable>] public int itemId;
    public int count;

    /// <summary>Server time in seconds, as the end; an end of 0 leaves it open.</summary>
    public long begin;
    public long end;
}
