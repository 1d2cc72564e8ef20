/*
 * Fills each free cell of its group with a block of a random colour. Initialize copies the level's
 * weights and may raise one of them after defeats; CreateTiles draws through ChoiceRandomColor,
 * drops the block in, enters it as the centre tile and may mark it for the running event. The
 * total must stay equal to the sum of the weights, because the draw is scaled by it.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Spawners;

/// <summary>Fills free cells with colour blocks, drawn by the level's weights.</summary>
public sealed class ColorBlockSpawner(PuzzleBoard puzzleBoard) : DynamicBlockSpawner(puzzleBoard)
{
    private int mAvailableTotalProb;
    private List<KeyValuePair<BlockColor, int>> mAvailableProbs = [];
    private EventBlockCollectTable? mCollectEventData;

    public override void Initialize(Level level, LevelSpawner spawner, int index)
    {
        // Null without a valid event or without its row; SetCollectEventBlock then marks nothing.
        mCollectEventData = CurrentBoard.IsValidCollectEvent()
            ? GameTableManager.GetNullableData<EventBlockCollectTable>(CurrentBoard.CurrentCollectEventId)
            : null;
        // A fresh copy each time, so the defeat bonus neither reaches the level's own weights nor
        // piles up over several calls.
        mAvailableProbs = [.. level.availableProbs];
        mAvailableTotalProb = mAvailableProbs.Sum(weight => weight.Value);
        AddDefeatBonus();
        base.Initialize(level, spawner, index);
    }

    public override void Destroy() => mCollectEventData = null;

    public override bool IsAvailable() => true;

    public override bool CreateTiles()
    {
        if (GetGroupRanges(GetGroupID()) is not { } cells)
            return false;
        bool created = false;
        foreach (int cell in cells)
        {
            int x = cell % mCurrentLevel!.width, y = cell / mCurrentLevel.width;
            if (!IsFreeCell(x, y) || CurrentBoard.GetTilePos(x, y) is not { } position
                || CurrentBoard.CreateTileFromColor(x, y, group: 0, shield: 0, ChoiceRandomColor(), usePool: true) is not { } tile)
                continue;
            DropIn(tile, x, y, position);
            CurrentBoard.SetCenterTile(tile, x, y, coordinate: true);
            SetCollectEventBlock(tile as ColorBlock);
            // Reports the colour the finished tile has, read from its data and not from the draw.
            CurrentBoard.ColorDrawn.Raise(tile.TileData.color);
            created = true;
        }
        return created;
    }

    public BlockColor ChoiceRandomColor()
    {
        List<BlockColor> colors = mCurrentLevel!.availableColors;
        // Without weights the colour is picked by its place in the level's list; if that is empty
        // too, it is blue.
        if (mAvailableProbs.Count == 0)
            return colors.Count == 0 ? BlockColor.Blue : colors[CurrentBoard.App.Rng.Int(colors.Count)];
        // The draw may reach the total itself, which would belong to no colour.
        int drawn = Math.Min((int)MathF.Round(CurrentBoard.App.Rng.Float() * mAvailableTotalProb), mAvailableTotalProb - 1);
        // Each weight passed is taken off the draw: with weights 30, 50 and 20, a draw of 65
        // passes the first, leaves 35 and stops at the second.
        foreach (var (color, weight) in mAvailableProbs)
        {
            if (drawn < weight)
                return color;
            drawn -= weight;
        }
        // Weights of zero or more that add up to the total are settled in the loop, even if all
        // are zero: the draw is then -1 and the first colour wins.
        return mAvailableProbs[^1].Key;
    }

    /// <summary>A new block may carry the mark of the running event.</summary>
    public void SetCollectEventBlock(ColorBlock? colorBlock)
    {
        // Marks only a colour block whose subtype the event lists, and none once the stage has
        // ended.
        if (colorBlock == null || mCollectEventData is not { } row || CurrentBoard.IsStageEnd()
            || !row.blockColors.Contains(colorBlock.GetBlockSubType()))
            return;
        if (CurrentBoard.App.Rng.Float() <= row.spawnRate)
            colorBlock.OnEnableCollectEvent(row.index, row.eventSprite);
    }

    /// <summary>After many defeats in a row one of the first colours comes more often, which makes matches easier.</summary>
    private void AddDefeatBonus()
    {
        // A stage that is no IStagePlayer counts as having no defeats and gets no bonus.
        int defeats = (CurrentBoard.CurrentPuzzleStage as IStagePlayer)?.ConsecutiveDefeats ?? 0;
        int bonus = defeats > 0 ? GameTableManager.Instance.GetContsDefeatsBonusProb(defeats) : 0;
        if (mAvailableProbs.Count == 0 || bonus <= 0)
            return;
        // Colours that weigh as much as the first share the chance: with 25, 25, 20 and 25, places
        // 0, 1 and 3 are candidates, and the one drawn gets the whole bonus.
        int first = mAvailableProbs[0].Value;
        List<int> equal = [];
        for (int i = 0; i < mAvailableProbs.Count; i++)
        {
            if (mAvailableProbs[i].Value == first)
                equal.Add(i);
        }
        int favoured = equal[CurrentBoard.App.Rng.Int(equal.Count)];
        mAvailableProbs[favoured] = new(mAvailableProbs[favoured].Key, first + bonus);
        // Without this the draw would end short of the new sum, and the colours at the end of the
        // list would lose what the favoured one gains.
        mAvailableTotalProb += bonus;
        Log.Info($"<color=green> >>> 연패보정 확률 적용됨[연패:{defeats}][확률:{mAvailableProbs[favoured].Key}({first + bonus}%(+{bonus}))]</color>");
    }
}
