using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Pieces;

/// <summary>Matches like a block of its present colour and takes another one after every move.</summary>
public sealed class ColorChangeBlock : ColorBlock
{
    private const int FX_CHANGE = 119917;
    private const float CHANGE_TIME = 0.2f;

    private static readonly BlockColor[] Colors = [.. Enum.GetValues<BlockColor>().Where(color => color < BlockColor.Random)];

    private ColorLooks? mColorTable;

    public override int MatchBlockID => PresentRow?.index ?? BlockID;

    protected override BlockData EffectRow => PresentRow ?? TileData;
    private BlockData? PresentRow => mColorTable?.RowOf(color);

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        base.Create(board, x, y, index, group, shield, layer);
        InitColorTable();
        SetColor(color is BlockColor.Random or BlockColor.None ? GetFirstColor() : color);
        Keep(board.GetEvent<LevelRearrangePostEvent>()?.AddListener(OnLevelPostRearranged));
    }

    public override void CreateFromCache(PuzzleBoard board, TileCache tileCache)
    {
        base.CreateFromCache(board, tileCache);
        if (tileCache is ColorChangeTileCache cache)
            SetColor(cache.color);
    }

    public override void CreateCache() => mTileCache = new ColorChangeTileCache(this);

    /// <summary>Counts as itself and as a block of its colour.</summary>
    public override void UpdateGameState(GameState state)
    {
        base.UpdateGameState(state);
        if (PresentRow is { } row)
            state.GoalCollectCount(row.index, row.baseID);
    }

    public void SetColor(BlockColor next)
    {
        color = next;
        mColorTable?.Show(next);
    }

    /// <summary>Any colour of the level but the present one.</summary>
    public BlockColor GetNextColor(BlockColor currentColor)
    {
        List<BlockColor> others = Board.CurrentLevel.availableColors.FindAll(other => other != currentColor);
        return others.Count == 0 ? BlockColor.Blue : others[App.Rng.Int(others.Count)];
    }

    /// <summary>A board begins without ready matches.</summary>
    private BlockColor GetFirstColor()
    {
        List<BlockColor> free = [.. Board.CurrentLevel.availableColors];
        return Board.CurrentPuzzleGrid.GetEligibleRandomColor(mX, mY, free) ? free[App.Rng.Int(free.Count)] : GetNextColor(BlockColor.None);
    }

    private void InitColorTable() =>
        mColorTable ??= new ColorLooks(this, Colors, GameTableManager.Instance.GetBlockDataByColor);

    private void OnLevelPostRearranged(bool isPerformMove)
    {
        if (isPerformMove)
            Run(ChangeColor());
    }

    private IEnumerator<Wait> ChangeColor()
    {
        using (Board.Hold(PBCondiType.Rearranging))
        {
            // The new colour may make a match, which only gravity looks for.
            Board.ReserveApplyGravity();
            PlayOwnEffect(FX_CHANGE);
            yield return Wait.Seconds(CHANGE_TIME);
            OnColorChangeComplete();
        }
    }

    private void OnColorChangeComplete() => SetColor(GetNextColor(color));
}
