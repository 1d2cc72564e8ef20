namespace Shared.Rows;

/// <summary>The stars that a repair costs.</summary>
public struct StarCostTable
{
    public int index;

    /// <summary>From 1, as the step.</summary>
    public int floor;

    /// <summary>The repair, from 1.</summary>
    public int step;

    /// <summary>What it costs.</summary>
    public short starCost;
}
