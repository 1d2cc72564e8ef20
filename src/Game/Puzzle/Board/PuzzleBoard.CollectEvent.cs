using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// A limited event may put its marks on colour blocks; collecting them counts for the event.
public sealed partial class PuzzleBoard
{
    /// <summary>The event whose marks are on the board; 0 without one.</summary>
    public int CurrentCollectEventId { get; private set; }

    public bool IsValidCollectEvent() => CurrentCollectEventId > 0;

    private void SetCollectEventId()
    {
        CurrentCollectEventId = 0;
        // The first normal stages teach the game and stay free of events.
        if (CurrentPuzzleStage?.CurrentStage is NormalStageTable stage
            && stage.index <= (GameTableManager.Instance.ContentsConf?.eventStart ?? 0))
            return;
        CurrentCollectEventId = App.Service<CollectEvents>().Running();
    }

    private void SetCollectEventTiles()
    {
        if (!IsValidCollectEvent()
            || GameTableManager.GetNullableData<EventBlockCollectTable>(CurrentCollectEventId) is not { } row)
            return;
        List<ColorBlock> blocks = [];
        foreach (Tile? tile in CurrentPuzzleGrid.CenterLayer)
        {
            if (tile.GetAvailableTile() is ColorBlock block && (row.blockColors ?? []).Contains(block.GetBlockSubType()))
                blocks.Add(block);
        }
        App.Rng.Shuffle(blocks);
        for (int i = 0; i < Math.Min(row.placementCount, blocks.Count); i++)
            blocks[i].OnEnableCollectEvent(CurrentCollectEventId, row.eventSprite ?? "");
    }

    /// <summary>Marks blocks anew after a reshuffle has taken marked ones away.</summary>
    private void ReplaceCollectEvent(int replaceCount)
    {
        if (replaceCount > 0)
            SetCollectEventTiles();
    }

    private void DisableCollectEvent()
    {
        if (!IsValidCollectEvent())
            return;
        foreach (Tile? tile in CurrentPuzzleGrid.CenterLayer)
        {
            if (tile.GetAvailableTile() is ColorBlock block && block.IsValidCollectEvent())
                block.OnDisableCollectEvent();
        }
        CurrentCollectEventId = 0;
    }
}
