namespace Shared.Rows;

/// <summary>The stars that a repair costs.</summary>
public struct StarCostTable
{
    public int index;

    /// <summary>From 1, as the step.</summary>
    public int floor;
    public int step;
    public short starCost;
}
