/*
 * Copies the two running counts of an AssignmentSpawner, whose InitializeFromCache puts them back
 * before it calls its base.
 */
using Game.Puzzle.Spawners;

namespace Game.Puzzle.Resume;

public sealed class AssignementSpawnerCache : SpawnerCache
{
    public int spawnedCount;
    public int accumulateCount;

    public AssignementSpawnerCache() { }

    public AssignementSpawnerCache(AssignmentSpawner spawner) => Update(spawner);

    public override void Update(TileSpawner spawner)
    {
        base.Update(spawner);
        // Another kind of spawner renews index and group but leaves both counts alone.
        if (spawner is not AssignmentSpawner assignment)
            return;
        spawnedCount = assignment.CurrentSpawnedCount;
        accumulateCount = assignment.CurrentAccumulateCount;
    }
}
