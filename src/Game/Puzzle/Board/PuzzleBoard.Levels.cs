using Game.Puzzle.Collectors;
using Game.Puzzle.Levels;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Board;

// Loading, storing and closing a level.
public sealed partial class PuzzleBoard
{
    private const float SPAWN_DELAY = 1;

    /// <summary>Fills the board with a level. One that is loaded already starts over without being read again.</summary>
    public void LoadLevel(int level)
    {
        bool isNew = !CurrentLevel.IsEqual(level);
        if (isNew)
            ReadLevel(level);
        else
            CurrentLevel.Reset();
        consecutiveCascades = 0;
        CurrentTurnAccumulNumber = 0;
        CurrentEmptyTileAccumulCount = 0;
        PrepareLoad();
        if (!CurrentPuzzleGrid.OnLoadedLevel(isNew, WorldOffset))
            return;
        CompleteLoad();
        Run(PlaySpawnAnimRoutine(SPAWN_DELAY));
        CurrentSuggest.OnDetectPossibleSwaps();
    }

    /// <summary>Rebuilds the board of an interrupted stage.</summary>
    public void LoadLevelFromCache(LevelCache levelCache)
    {
        ReadLevel(levelCache.id);
        consecutiveCascades = levelCache.consecutiveCascades;
        CurrentTurnAccumulNumber = levelCache.turnAccumulNumber;
        CurrentEmptyTileAccumulCount = levelCache.emptyTileAccumulCount;
        PrepareLoad();
        if (!CurrentPuzzleGrid.OnLoadedLevelFromCache(pooling: true, WorldOffset, levelCache))
            return;
        CompleteLoad();
        CurrentSuggest.OnDetectPossibleSwaps();
        isRestored = true;
    }

    /// <summary>Writes the board into a resume record; false without a level.</summary>
    public bool SaveLevelCache(LevelCache level)
    {
        if (CurrentLevel == null)
            return false;
        level.Reset();
        level.id = CurrentLevel.id;
        level.phaseNum = CurrentPuzzleScroller?.CurrentPhaseNum ?? 1;
        level.turnAccumulNumber = CurrentTurnAccumulNumber;
        level.consecutiveCascades = consecutiveCascades;
        level.emptyTileAccumulCount = CurrentEmptyTileAccumulCount;
        CurrentPuzzleGrid?.OnSaveLevelCache(level);
        return true;
    }

    /// <summary>Empties the board. The level is remembered, so that loading it again is a fresh start.</summary>
    public void CloseLevel()
    {
        OnStopRegenLevel();
        MatchingSequenceKill();
        StopAll();
        DrawDarkScreen(false);
        Choose(null);
        RemoveAllListeners();
        CurrentSuggest?.OnClosedLevel();
        CurrentBackground?.OnClosedLevel();
        CurrentPuzzleGrid?.OnClosedLevel();
        PuzzleCamera.OnClosedLevel();
    }

    private Vector2 WorldOffset => CurrentPuzzleScroller?.WorldOffset ?? Node.WorldPosition;

    private void ReadLevel(int id)
    {
        if (CurrentLevel != null)
            CloseLevel();
        CurrentLevel = LevelFile.Load(id);
    }

    private void PrepareLoad()
    {
        isDragHandling = false;
        isNudgeHandling = false;
        isRestored = false;
        // A game may be started over while its last move still settles.
        isMoveSettling = false;
        isReserveApplyGravity = false;
        cascadeSteps = 0;
        ResetConditions();
        foreach (TileCollector collector in blockCollectors)
            collector.AddListeners();
        CurrentBackground.OnLoadedLevel();
        CurrentSuggest.OnLoadedLevel();
        SetCollectEventId();
    }

    private void CompleteLoad()
    {
        SetCollectEventTiles();
        GetEvent<LevelLoadedEvent>()?.Invoke(CurrentLevel);
    }

    /// <summary>Lets the pieces appear row by row from the top.</summary>
    private IEnumerator<Wait> PlaySpawnAnimRoutine(float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        for (int y = 0; y < CurrentLevel.height; y++)
        {
            for (int x = 0; x < CurrentLevel.width; x++)
            {
                if (GetCenterTile(x, y) is { } tile && tile.IsBlockMoveable())
                    tile.PlaySpawn(isShowFX: false, isPlayAnim: true);
            }
            yield return Wait.Frame;
            yield return Wait.Frame;
        }
    }
}
