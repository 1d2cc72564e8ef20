namespace Shared.Rows;

/// <summary>A chest on the treasure map.</summary>
public struct EventTreasureTable
{
    public int index;
    public int target;

    /// <summary>What it takes to dig it out.</summary>
    public int require;
    [GachaGroup] public int gachaType;
}
