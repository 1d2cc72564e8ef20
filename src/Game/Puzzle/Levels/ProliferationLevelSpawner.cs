/*
 * Adds a block id and a count, 1 by default, to a spawner's group and priority.
 */
namespace Game.Puzzle.Levels;

/// <summary>Lets a plant spread.</summary>
public sealed class ProliferationLevelSpawner : LevelSpawner
{
    public int blockID;
    public int proliferationCount = 1;

    public override string ToString() => $"[{groupID}] Proliferation ({blockID})";
}
