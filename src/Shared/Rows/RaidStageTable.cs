namespace Shared.Rows;

/// <summary>A stage in which a guild fights its boss.</summary>
public sealed class RaidStageTable : StageTableBase
{
    /// <summary>Who is fought there.</summary>
    [RefersTo<BlockData>] public int bossId;
}
