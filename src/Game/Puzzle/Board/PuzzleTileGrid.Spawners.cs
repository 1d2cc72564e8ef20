using Game.Puzzle.Resume;
using Game.Puzzle.Spawners;

namespace Game.Puzzle.Board;

// The spawners that refill the board, by the group of cells that they serve.
public sealed partial class PuzzleTileGrid
{
    /// <summary>The spawners of each group, the lowest priority number first.</summary>
    private readonly Dictionary<int, List<TileSpawner>> tileSpawnerGroups = [];

    /// <summary>The spawners of the refill in the order of asking, so that each falling pass walks one list.</summary>
    private readonly List<DynamicBlockSpawner> refillers = [];

    /// <summary>Refills the board once; true when a tile was made.</summary>
    public bool CreateTileFromSpanwers()
    {
        bool made = false;
        foreach (DynamicBlockSpawner spawner in refillers)
        {
            if (spawner.IsAvailable())
                made |= spawner.CreateTiles();
        }
        return made;
    }

    private void CreateTileSpawnersFromLevel() =>
        FileSpawners(TileSpawner.CreateSpawnersFromLevel(currentLevel!, CurrentBoard));

    private void CreateTileSpawnersFromCache(LevelCache levelCache) =>
        FileSpawners(TileSpawner.CreateSpawnersFromCache(currentLevel!, CurrentBoard, levelCache));

    private void FileSpawners(List<TileSpawner>? spawners)
    {
        foreach (TileSpawner spawner in spawners ?? [])
        {
            if (spawner.IsAccumulateEmptyTiles())
                CurrentBoard.AddPBCondition(PBCondiType.AccumulEmptyTiles);
            if (!tileSpawnerGroups.TryGetValue(spawner.GetGroupID(), out List<TileSpawner>? group))
                tileSpawnerGroups[spawner.GetGroupID()] = group = [];
            // Among equals the earlier one of the level comes first, so that a seed always gives the same game.
            int at = group.FindIndex(other => other.GetPriority() > spawner.GetPriority());
            group.Insert(at < 0 ? group.Count : at, spawner);
        }
        foreach (List<TileSpawner> group in tileSpawnerGroups.Values)
            refillers.AddRange(group.OfType<DynamicBlockSpawner>());
    }

    private void DestroyTileSpanwers()
    {
        foreach (List<TileSpawner> group in tileSpawnerGroups.Values)
        {
            foreach (TileSpawner spawner in group)
                spawner.Destroy();
        }
        tileSpawnerGroups.Clear();
        refillers.Clear();
    }
}
