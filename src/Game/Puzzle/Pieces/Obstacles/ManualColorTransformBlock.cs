using Game.Puzzle.Board;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>Takes the colour of the first match beside it. From then on only that colour, or a blast, breaks it.</summary>
public sealed class ManualColorTransformBlock : ObstacleBlock
{
    /// <summary>The plain colours, and Random for the look without one.</summary>
    private static readonly BlockColor[] Colors = [.. Enum.GetValues<BlockColor>().Where(color => color != BlockColor.None)];

    /// <summary>The colour that has hit it since the board last came to rest.</summary>
    private BlockColor mHitColor = BlockColor.None;
    private BlockColor mNearMatchColor = BlockColor.None;
    private ColorLooks? mColorTable;

    /// <summary>When it took its colour: a match in the shape of an angle touches it twice, and that mustn't break it at once.</summary>
    private long colouredFrame = -1;

    public BlockColor NearMatchColor => mNearMatchColor;

    public override bool IsWorthHitting => IsMissileBombTarget();
    public override bool IsBoosterTarget => IsGeneralExplode();

    private bool HasColor => mNearMatchColor < BlockColor.Random;
    private BlockData? PresentRow => mColorTable?.RowOf(mNearMatchColor);

    public override bool IsGeneralExplode() => HasColor && base.IsGeneralExplode();
    public bool IsMissileBombTarget() => IsGeneralExplode();

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        base.Create(board, x, y, index, group, shield, layer);
        InitColorTable();
        mHitColor = BlockColor.None;
        SetNearMatchColor(BlockColor.Random);
        Keep(board.GetEvent<LevelRearrangePostEvent>()?.AddListener(OnLevelWasRearranged));
    }

    public override void CreateFromCache(PuzzleBoard board, TileCache tileCache)
    {
        base.CreateFromCache(board, tileCache);
        if (tileCache is ManualColorTransformBlockCache cache)
            SetNearMatchColor(cache.nearMatchColor);
    }

    public override void CreateCache() => mTileCache = new ManualColorTransformBlockCache(this);

    public override void Reset()
    {
        if (IsDestroyed)
            return;
        mHitColor = BlockColor.None;
        base.Reset();
        SetNearMatchColor(BlockColor.Random);
    }

    /// <summary>Remembers the colour that it answers to, so that only the first match counts.</summary>
    public override bool IsMatchExplode(BlockColor color)
    {
        if (color >= BlockColor.Random || mHitColor != BlockColor.None || App.Frame == colouredFrame || IsExistUpperTile(true)
            || (HasColor ? color != mNearMatchColor : !Board.IsAvailableColor(color)))
            return false;
        mHitColor = color;
        return true;
    }

    public override int CalcExplodeDamage(int hitCount, bool isBooster)
    {
        if (HasColor)
            return mHitColor == mNearMatchColor || isBooster || IsGeneralExplode() ? base.CalcExplodeDamage(hitCount, isBooster) : 0;
        if (mHitColor == BlockColor.None)
            return 0;
        SetNearMatchColor(mHitColor);
        mHitColor = BlockColor.None;
        colouredFrame = App.Frame;
        base.CalcExplodeDamage(hitCount, isBooster);
        return 0;
    }

    public override int GetTransitionFX(int step) => PuzzleBlockExtension.GetTransitionFX(PresentRow ?? TileData, step);

    public override void ShowExplosionFx()
    {
        if (HasFlag(TileFlags.ExplodePlayEffect) || PresentRow is not { } row)
            return;
        AddFlag(TileFlags.ExplodePlayEffect);
        PlayOwnEffect(PuzzleBlockExtension.GetExplodeFX(row, 2));
    }

    public void SetNearMatchColor(BlockColor color)
    {
        mNearMatchColor = color;
        mColorTable?.Show(color);
    }

    private void InitColorTable() => mColorTable ??= new ColorLooks(
        this, Colors, color => GameTableManager.Instance.GetObstacleBlockDataByNearExplodeMatchColor(color, BaseID));

    private void OnLevelWasRearranged(bool isPerformMove) => mHitColor = BlockColor.None;
}
