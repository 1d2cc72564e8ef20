using Game.Puzzle.Spawners;

namespace Game.Puzzle.Resume;

public sealed class ProliferationSpawnerCache : SpawnerCache
{
    /// <summary>The stage's limit at the last move that counted.</summary>
    public int spawnTurn;

    /// <summary>Moves since the plant last spread.</summary>
    public int cumulativeTurn;

    /// <summary>How much of it there was then. What a skill has cut since counts for the next move.</summary>
    public int collectedCount;

    public ProliferationSpawnerCache() { }

    public ProliferationSpawnerCache(ProliferationSpawner spawner) => Update(spawner);

    public override void Update(TileSpawner spawner)
    {
        base.Update(spawner);
        if (spawner is ProliferationSpawner plant)
            (spawnTurn, cumulativeTurn, collectedCount) = (plant.SpawnTurnCount, plant.CumulativeTurnCount, plant.BeforeCollectedCount);
    }
}
