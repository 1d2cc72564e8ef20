namespace Game.Puzzle.Levels;

/// <summary>A rocket, bomb or missile.</summary>
public sealed class SpecialTile : LevelTile
{
    public override BlockType GetBlockType() => BlockType.Special;
}
