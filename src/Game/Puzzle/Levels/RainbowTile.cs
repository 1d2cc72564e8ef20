/*
 * Reports the Rainbow block type and adds no data to LevelTile.
 */
namespace Game.Puzzle.Levels;

/// <summary>A rainbow.</summary>
public sealed class RainbowTile : LevelTile
{
    public override BlockType GetBlockType() => BlockType.Rainbow;
}
