namespace Game.Puzzle.Levels;

/// <summary>An obstacle, or whatever else isn't matched.</summary>
public class ObstacleTile : LevelTile
{
    public override BlockType GetBlockType() => BlockType.Obstacle;
}
