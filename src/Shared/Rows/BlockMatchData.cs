namespace Shared.Rows;

/// <summary>A match rule: how many pieces in a shape make which kind of match.</summary>
public struct BlockMatchData
{
    public int index;

    /// <summary>Of several rules that fit, the highest holds.</summary>
    public int priority;

    /// <summary>0 for none.</summary>
    [RefersTo<SoundData>] public int sound;
    public BlockMatchType type;

    /// <summary>Pieces wanted in the horizontal and in the vertical line.</summary>
    public int[]? coordinate;

    public BlockMatchData(int priority) => this.priority = priority;
}
