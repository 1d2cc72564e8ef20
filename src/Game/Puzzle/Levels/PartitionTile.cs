namespace Game.Puzzle.Levels;

/// <summary>A wall on the edge of a cell.</summary>
public sealed class PartitionTile : LevelTile
{
    public override BlockType GetBlockType() => BlockType.Partition;
}
