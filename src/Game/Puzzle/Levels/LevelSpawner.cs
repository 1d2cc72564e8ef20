namespace Game.Puzzle.Levels;

/// <summary>What drops into a group of cells.</summary>
public class LevelSpawner
{
    public int groupID;

    /// <summary>The lower goes first within a group.</summary>
    public int priority = 1;
}
