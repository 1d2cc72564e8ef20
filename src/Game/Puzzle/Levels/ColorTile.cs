/*
 * Holds one match colour and reports itself as a normal block.
 */
namespace Game.Puzzle.Levels;

/// <summary>A colour piece.</summary>
public sealed class ColorTile : LevelTile
{
    public BlockColor color;

    public override BlockType GetBlockType() => BlockType.Normal;
}
