namespace Shared.Rows;

/// <summary>A chest on the treasure map.</summary>
public struct EventTreasureTable
{
    public int index;

    /// <summary>Nothing reads it: the key is the piece that digs.</summary>
    public int target;

    /// <summary>What it takes to dig it out.</summary>
    public int require;

    /// <summary>What lies in the chest.</summary>
    [GachaGroup] public int gachaType;
}
