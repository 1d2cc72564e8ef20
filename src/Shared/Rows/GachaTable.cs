namespace Shared.Rows;

/// <summary>A lot in a draw. Those of one type are drawn from together.</summary>
public struct GachaTable
{
    /// <summary>The draw: 0 and 1 give helpers, 1000 and up belong to events.</summary>
    public short type;
    public int index;

    /// <summary>Its weight among all lots of the draw.</summary>
    public int probability;
    [RefersTo<ItemTable>] public int itemId;
    public int count;

    /// <summary>When a helper can be drawn: server time in seconds. An end of 0 leaves it open. Events have their own times.</summary>
    public long begin, end;

    public readonly bool IsOpen(long now) => begin <= now && (end == 0 || now < end);
}
