namespace Shared.Rows;

/// <summary>What a grade of the booster event gives at the start of a stage. The key is 1000 and the grade.</summary>
public struct EventBoosterTable
{
    public int index;

    /// <summary>The grade. Each win in a row brings the next one.</summary>
    public int step;

    /// <summary>Colour blocks that become bombs.</summary>
    public int bombCount;

    /// <summary>The blocks that they may become.</summary>
    [RefersTo<BlockData>] public int[]? bomb;
}
