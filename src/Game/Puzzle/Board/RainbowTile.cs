namespace Game.Puzzle.Board;

/// <summary>A rainbow.</summary>
public sealed class RainbowTile : LevelTile
{
    public override BlockType GetBlockType() => BlockType.Rainbow;
}
