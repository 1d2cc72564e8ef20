using Game.Puzzle.Spawners;

namespace Game.Puzzle.Resume;

public sealed class GeneratorSpawnerCache : SpawnerCache
{
    public int spawnedCount;

    /// <summary>How often each generator has fired since it last made something, by its cell.</summary>
    public Dictionary<int, int> availableGeneratorIDs = [];

    public GeneratorSpawnerCache() { }

    public GeneratorSpawnerCache(GeneratorBlockSpawner spawner) => Update(spawner);

    public override void Update(TileSpawner spawner)
    {
        base.Update(spawner);
        if (spawner is not GeneratorBlockSpawner generator)
            return;
        spawnedCount = generator.CurrentSpawnedCount;
        availableGeneratorIDs = new Dictionary<int, int>(generator.AvailableGeneratorIDs);
    }
}
