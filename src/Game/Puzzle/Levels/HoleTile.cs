namespace Game.Puzzle.Levels;

/// <summary>No cell at all.</summary>
public sealed class HoleTile : LevelTile
{
    public override BlockType GetBlockType() => BlockType.Hole;
}
