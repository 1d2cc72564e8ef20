namespace Game.Puzzle.Resume;

/// <summary>The board of the phase that was being played when the game was left.</summary>
public sealed class LevelCache
{
    public int id;
    public int phaseNum;
    public int turnAccumulNumber;
    public int consecutiveCascades;
    public int emptyTileAccumulCount;

    /// <summary>By the group of the spawners, in their order there.</summary>
    public Dictionary<int, List<SpawnerCache>> spawner = [];

    /// <summary>By layer, then by cell.</summary>
    public Dictionary<TileLayer, Dictionary<int, TileCache>> tiles = [];

    public SpawnerCache? GetSpawner(int group, int index) =>
        spawner.GetValueOrDefault(group)?.Find(cache => cache.index == index);

    public void Reset()
    {
        id = phaseNum = turnAccumulNumber = consecutiveCascades = emptyTileAccumulCount = 0;
        spawner.Clear();
        tiles.Clear();
    }
}
