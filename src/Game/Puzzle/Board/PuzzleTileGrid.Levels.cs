using System.Runtime.InteropServices;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;
using Game.Puzzle.Resume;
using Game.Puzzle.Spawners;

namespace Game.Puzzle.Board;

// Building the grid from a level or a resume record, storing it, taking it down.
public sealed partial class PuzzleTileGrid
{
    private const float POST_DROP = 0.8f;

    /// <param name="pooling">Whether the pools must be made ready for this level's colours.</param>
    public bool OnLoadedLevel(bool pooling, Vector2 offsetPos)
    {
        if (CurrentBoard == null)
            return false;
        Prepare(pooling, offsetPos);
        List<RandomBlockSpawner> randomSpawners = RandomBlockSpawner.CreateRandomBlockSpawners(currentLevel!, CurrentBoard);
        for (int y = 0; y < currentLevel!.height; y++)
        {
            for (int x = 0; x < currentLevel.width; x++)
            {
                // Bottom layer first: the colour of a random tile depends on what already stands to its left and above.
                foreach (TileLayer layer in allLayerTypes)
                {
                    Tile? tile = RandomBlockSpawner.CreateTileFromRandomSpawner(randomSpawners, layer, x, y)
                        ?? CreateTileFromLevel(layer, x, y);
                    PlaceLoaded(layer, tile, x, y);
                }
            }
        }
        // No level begins without a move.
        WaitWhileLevelRegen.Excute(CurrentBoard, null);
        CompleteLoad();
        CreateTileSpawnersFromLevel();
        return true;
    }

    public bool OnLoadedLevelFromCache(bool pooling, Vector2 offsetPos, LevelCache levelCache)
    {
        if (CurrentBoard == null)
            return false;
        Prepare(pooling, offsetPos);
        // Pieces listen to the board in the order in which they came, and so they draw from chance.
        foreach ((TileLayer layer, TileCache tile) in allLayerTypes
            .SelectMany(layer => levelCache.tiles.GetValueOrDefault(layer)?.Values.Select(tile => (layer, tile)) ?? [])
            .OrderBy(record => record.tile.age))
            RestoreTile(levelCache, layer, tile.x, tile.y);
        CompleteLoad();
        CreateTileSpawnersFromCache(levelCache);
        return true;
    }

    /// <summary>Writes tiles and spawners into an empty resume record.</summary>
    public bool OnSaveLevelCache(LevelCache levelCaching)
    {
        foreach ((int group, List<TileSpawner> spawners) in tileSpawnerGroups)
        {
            List<SpawnerCache> records = [];
            foreach (TileSpawner spawner in spawners)
            {
                if (spawner.GetCache() is not { } record)
                    continue;
                record.Update(spawner);
                records.Add(record);
            }
            levelCaching.spawner[group] = records;
        }
        foreach (TileLayer layer in allLayerTypes)
        {
            if (GetTileLayer(layer) is { Count: > 0 } tiles)
                levelCaching.tiles[layer] = SaveLayer(tiles);
        }
        return true;
    }

    public void OnClosedLevel()
    {
        DestroyTileSpanwers();
        StopAll();
        ResetTileLayers();
        currentLevel = null;
    }

    /// <summary>Gives every tile and effect back.</summary>
    public void ResetTileLayers()
    {
        PuzzleBlockExtension.ResetTiles(tileLayers);
        tileGroups.Clear();
        tilePositions.Clear();
        tilePools.Reset();
        EffectManager.Instance.EffectPoolReset();
    }

    public void OnEndPhase()
    {
        foreach (Tile? tile in CenterLayer)
            tile.GetAvailableTile()?.MoveSequenceKill(false);
    }

    public void OnEndGame() { }

    public void OnInitializePools() => tilePools.Initialize(currentLevel!);

    /// <summary>Shows where goal items leave the board: at the level's posts, or below the whole bottom row.</summary>
    public void CreateGoalCollectPost()
    {
        Level level = currentLevel!;
        if (level.goalposts.Count > 0)
        {
            foreach (int cell in level.goalposts)
                PlaceGoalPost(cell);
            return;
        }
        for (int x = 0; x < level.width; x++)
            PlaceGoalPost(level.GetCoord(x, level.height - 1));
    }

    private void Prepare(bool pooling, Vector2 offsetPos)
    {
        // What a failed load left behind must not mix with this one.
        if (tilePositions.Count > 0 || tileSpawnerGroups.Count > 0)
            OnClosedLevel();
        hasWalls = false;
        currentLevel = CurrentBoard.CurrentLevel;
        if (pooling)
            OnInitializePools();
        foreach (TileLayer layer in allLayerTypes)
        {
            List<Tile?> slots = new(currentLevel.GetTileCount());
            CollectionsMarshal.SetCount(slots, currentLevel.GetTileCount());
            CollectionsMarshal.AsSpan(slots).Clear();
            tileLayers[(int)layer] = slots;
        }
        PlaceCells(offsetPos);
    }

    private void CompleteLoad()
    {
        // A spawner of goal items needs the posts as much as an item that is there from the start.
        if (currentLevel!.spawners.Exists(spawner => spawner is AssignmentLevelSpawner assignment && assignment.IsGoalCollectBlock()))
            currentLevel.existGoalCollectBlock = true;
        if (currentLevel.existGoalCollectBlock)
            CreateGoalCollectPost();
        CurrentBoard.GetEvent<LevelLayerLoadedEvent>()?.Invoke(currentLevel);
    }

    private void PlaceLoaded(TileLayer layer, Tile? tileObject, int x, int y)
    {
        if (tileObject == null)
            return;
        SetTile(layer, tileObject, x, y, coordinate: true);
        if (tileObject.GetTile() is not { } tile)
            return;
        AddGroupTileMember(tile);
        if (tile.GetBlockSubType() == BlockSubType.GoalCollect)
            currentLevel!.existGoalCollectBlock = true;
    }

    private void RestoreTile(LevelCache levelCache, TileLayer layer, int x, int y)
    {
        if (CreateTileFromLevelCache(levelCache, layer, x, y, GetTilePos(x, y)!.Value) is not { } tile)
            return;
        if (tile.IsMoveable())
            tile.PlaySpawn(isShowFX: false, isPlayAnim: false);
        SetTile(layer, tile, x, y, coordinate: false);
    }

    private static Dictionary<int, TileCache> SaveLayer(List<Tile?> tiles)
    {
        Dictionary<int, TileCache> records = [];
        for (int i = 0; i < tiles.Count; i++)
        {
            if (tiles[i].GetAvailableTile() is not { } tile || tile.GetCache() is not { } record)
                continue;
            // A large piece stands in several slots, but is stored once.
            if (PuzzleBlockExtension.IsMultipleSize(tile.TileData) && i != tile.GetCoord())
                continue;
            record.Update(tile);
            records[tile.GetCoord()] = record;
        }
        return records;
    }

    private void PlaceGoalPost(int cell)
    {
        if (currentLevel!.IsHole(cell) || GetTilePos(cell) is not { } position || tilePools.GetGoalPostObject() is not { } post)
            return;
        post.WorldPosition = position - new Vector2(0, POST_DROP * tileH);
    }
}
