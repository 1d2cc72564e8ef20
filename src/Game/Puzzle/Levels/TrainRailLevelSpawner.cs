/*
 * Adds one block id to a spawner's group and priority.
 */
namespace Game.Puzzle.Levels;

/// <summary>Lays the missing track.</summary>
public sealed class TrainRailLevelSpawner : LevelSpawner
{
    public int itemBlockID;

    public override string ToString() => $"[{groupID}] TrainRail ({itemBlockID})";
}
