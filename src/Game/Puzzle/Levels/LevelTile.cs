namespace Game.Puzzle.Levels;

/// <summary>What a level puts into one layer of a cell.</summary>
public class LevelTile
{
    public int x;
    public int y;

    /// <summary>Block to place. 0 in the centre layer is a hole.</summary>
    public int index;
    public int shield;

    /// <summary>Members of one group above 0 are hit together.</summary>
    public int group;

    public virtual BlockType GetBlockType() => BlockType.Empty;

    public bool IsHole() => GetBlockType() == BlockType.Hole;

    public bool IsDynamic() => this is TrainRailTile { isDynamic: true };
}
