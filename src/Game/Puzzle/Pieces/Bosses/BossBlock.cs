using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Pieces.Bosses;

/// <summary>
/// Grumpy weather: a large piece with a lot of life that tires in steps, and every few moves puts pieces of its own on
/// the board. Hitting it keeps it from that. Where these pieces go is the kind of the boss.
/// </summary>
public abstract class BossBlock : LargeBlock, IRaidBoss
{
    private const int MOST_POOLED_CLONES = 10;
    private const string ATTACK = "Attack";

    /// <summary>What a boss hides while it sits there.</summary>
    private static readonly TileLayer[] mUnderLayers = [TileLayer.Center, TileLayer.Lower, TileLayer.Lowest];

    /// <summary>Set by a hit: it skips its next attack.</summary>
    private bool mIgnoreGenerate;

    /// <summary>The moves left when its last interval ended.</summary>
    private int mGenerateTurnCount;
    private int mCumulativeTurnCount;
    private int mExplodeDamage = 1;
    private bool mIsRaidBoss;
    private TileSlideRenderer? mHpBar;
    private SpriteRenderer? mTextBoardSprite;
    private SpriteRenderer[] mBodySprites = [];

    /// <summary>Shows how near the attack is, by effect.</summary>
    private readonly Dictionary<int, Node> mGenerateFxTable = [];
    private int mCurrentGerateFx = -1;

    /// <summary>The row of what it puts on the board.</summary>
    protected BlockData? mCloneData { get; private set; }

    /// <summary>The life by which its tiredness is measured.</summary>
    public int MaxShield { get; set; }

    public override int[] Counts
    {
        get => [mIgnoreGenerate ? 1 : 0, mGenerateTurnCount, mCumulativeTurnCount];
        set
        {
            if (value is [var ignores, var last, var passed])
                (mIgnoreGenerate, mGenerateTurnCount, mCumulativeTurnCount) = (ignores == 1, last, passed);
        }
    }

    /// <summary>The last hit counts too.</summary>
    protected override int ShownShield => CurrentShield + 1;

    public bool IsRaidBoss() => mIsRaidBoss;
    public bool IsGeneratableCyclic(int turnCount) => turnCount >= TileData.intervalTurn;
    public override bool IsMovableTransition(int step) => false;
    public override int GetTransitionRemainStep() => 0;

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        IRaidStage? raid = board.CurrentPuzzleStage is IRaidStage stage && stage.RaidBossBlockIndex == index ? stage : null;
        mIsRaidBoss = raid != null;
        mExplodeDamage = raid?.RaidDamage ?? 1;
        base.Create(board, x, y, index, group, raid == null ? shield : raid.RaidBossInitHp - 1, layer);
        MaxShield = raid?.RaidBossMaxHp ?? shield;
        InitHpBar();
        if (mIsRaidBoss)
            ShieldText?.InitShield(mTextBoardSprite ?? Sprite, ShownShield, addOrder: mTextBoardSprite != null, MaxShield);
        mCloneData = GameTableManager.Instance.GetBlockData(TileData.cloneBlockID);
        AllocCloneBlockPool();
        mGenerateTurnCount = 0;
        mCumulativeTurnCount = 0;
        mIgnoreGenerate = false;
        UpdateShieldUI();
        Keep(board.GetEvent<LevelRearrangeEndEvent>()?.AddListener(OnLevelWasRearranged));
    }

    public override void CreateFromCache(PuzzleBoard board, TileCache tileCache)
    {
        base.CreateFromCache(board, tileCache);
        if (tileCache is not ObstacleTileCache cache)
            return;
        MaxShield = cache.maxShield;
        UpdateShieldUI();
    }

    public override void Destroy(bool isExplosion, bool isScore)
    {
        if (IsDestroyed)
            return;
        ShowUnderTiles(true);
        base.Destroy(isExplosion, isScore);
    }

    protected override void OnLeaving()
    {
        Calm();
        base.OnLeaving();
    }

    public override void SetSprites()
    {
        base.SetSprites();
        mBodySprites = mHpBar == null ? Sprites : [.. Sprites.Except(mHpBar.GetSprites())];
    }

    /// <summary>The bar lies over the boss, and the number over the bar.</summary>
    public override void SetSorting(int addOrder)
    {
        base.SetSorting(addOrder);
        int top = mBodySprites.Length == 0 ? addOrder : mBodySprites.Max(sprite => sprite.Order);
        if (mIsRaidBoss && mHpBar != null)
        {
            mHpBar.SetSortingOrder(top + 1);
            top = mHpBar.GetMaxSortingOder();
        }
        ShieldText?.SetSortingOrder(top + 1);
    }

    public override int CalcExplodeDamage(int hitCount, bool isBooster)
    {
        if (mIsRaidBoss && Board.CurrentPuzzleStage is IRaidStage raid)
        {
            if (isBooster)
            {
                raid.AddRaidSkillDamage(hitCount);
            }
            else
            {
                raid.AddRaidDamageCount(hitCount, mExplodeDamage);
                hitCount *= mExplodeDamage;
            }
        }
        return CalcExplodeDamageCmd(hitCount);
    }

    /// <summary>Takes hits that are counted already.</summary>
    public int CalcExplodeDamageCmd(int hitCount)
    {
        int rest = base.CalcExplodeDamage(hitCount, isBooster: false);
        if (rest >= 1)
            return rest;
        MoveNextTransition(1);
        UpdateShieldUI();
        mIgnoreGenerate |= !mIsRaidBoss;
        return 0;
    }

    public void OnUseMainSkill()
    {
        if (!mIsRaidBoss)
            return;
        (Board.CurrentPuzzleStage as IRaidStage)?.AddRaidDamageBySkill(mExplodeDamage);
        CalcExplodeDamageCmd(mExplodeDamage);
    }

    /// <summary>Only shows how tired it is: a third of its life is a step.</summary>
    public override int MoveNextTransition(int step)
    {
        if (IsFinalTransition())
            return 0;
        float life = MaxShield < 1 ? 100 : (float)CurrentShield / MaxShield * 100;
        CurrentTransStep = Math.Min(TileData.transitionStep, life > 66 ? 1 : life > 33 ? 2 : 3);
        SetTransitionAnimation(CurrentTransStep, skipPlay: false);
        return 0;
    }

    public void UpdateShieldUI()
    {
        ShieldText?.UpdateShield(ShownShield);
        mHpBar?.SetValue((float)ShownShield / Math.Max(MaxShield, 1));
    }

    public override bool PlayAnimation(BlockAnimType animType, BlockAnchor dirType = BlockAnchor.Center)
    {
        if (animType == BlockAnimType.Attack)
            Animator?.Fire(ATTACK);
        return base.PlayAnimation(animType, dirType);
    }

    /// <summary>Puts its own pieces on the board; false when it found no place for any.</summary>
    public virtual bool GenerateTiles()
    {
        if (mCloneData is not { } clone)
            return false;
        return Generate(CollectGenerateTiles().Select(tile => (tile.mX, tile.mY)), (x, y) =>
            Board.GetTile(clone.layer, x, y).GetAvailableTile()?.Destroy(isExplosion: false, isScore: false));
    }

    /// <summary>The pieces where its own could go, the best place first.</summary>
    public abstract List<Tile> CollectGenerateTiles();

    public virtual void OnAttack(BlockAnchor dirType)
    {
        PlayOwnEffect(TileData.attackFX);
        PlayAnimation(BlockAnimType.Attack, BlockAnchor.Left);
    }

    protected bool Generate(IEnumerable<(int x, int y)> cells, Action<int, int>? clear = null)
    {
        int made = 0;
        // Creating a piece changes the layers that the cells were chosen from.
        foreach ((int x, int y) in cells.ToArray())
        {
            clear?.Invoke(x, y);
            if (Board.CreateTileFromIndex(x, y, TileData.cloneBlockID, group: 0, usePool: true, playSpawn: true) != null
                && ++made >= TileData.cloneBlockCount)
                break;
        }
        return made > 0;
    }

    protected override void OnLayerWasLoaded(Level level)
    {
        base.OnLayerWasLoaded(level);
        ShowUnderTiles(false);
    }

    private void OnLevelWasRearranged(bool isPerformMove)
    {
        int turn = Board.CurrentTurnCount();
        if (!isPerformMove || !IsAvailable() || turn == mGenerateTurnCount)
            return;
        SetGenerateStepFX(++mCumulativeTurnCount);
        if (!IsGeneratableCyclic(mCumulativeTurnCount))
            return;
        if (!mIgnoreGenerate && GenerateTiles())
            OnAttack(BlockAnchor.Center);
        mGenerateTurnCount = turn;
        mIgnoreGenerate = false;
        mCumulativeTurnCount = 0;
    }

    private void SetGenerateStepFX(int generateStep)
    {
        int fx = PuzzleBlockExtension.GetGenerateTurnFx(TileData, generateStep);
        if (!mIsRaidBoss || fx == mCurrentGerateFx)
            return;
        foreach (Node shown in mGenerateFxTable.Values)
            shown.Active = false;
        mCurrentGerateFx = fx;
        if (fx < 1)
            return;
        if (mGenerateFxTable.TryGetValue(fx, out Node? effect))
            effect.Active = true;
        else if (PlayOwnEffect(fx) is { } made)
            mGenerateFxTable.Add(fx, made);
    }

    private void InitHpBar()
    {
        mHpBar ??= Node.Get<TileSlideRenderer>(Search.BelowWithHidden);
        if (mHpBar == null)
            return;
        mHpBar.Node.Active = mIsRaidBoss;
        if (!mIsRaidBoss)
            return;
        // A heart has room for two digits, the bar for the life that all players together take.
        if (mHpBar.Node.Get<TileTextRenderer>(Search.BelowWithHidden) is { } number && number != ShieldText)
        {
            ShieldText?.Node.Active = false;
            ShieldText = number;
        }
        mTextBoardSprite = mHpBar.GetMaxSortingOderSpriteRenderer();
        SetSprites();
        SetSorting(GetLayerSortingOrder());
    }

    private void AllocCloneBlockPool()
    {
        if (mCloneData is { } clone && Board.GetTilePools() is { } pools && pools.GetPool(clone.resource) == null)
            pools.AddPool(Math.Clamp(Board.CurrentLevel.GetTileCount() / 4, 1, MOST_POOLED_CLONES), clone.resource);
    }

    private void ShowUnderTiles(bool visible)
    {
        int width = Board.CurrentLevel.width;
        foreach (int cell in mTileCodinates)
        {
            foreach (TileLayer layer in mUnderLayers)
                Board.GetTile(layer, cell % width, cell / width).GetAvailableTile()?.SetVisible(visible);
        }
    }

    private void Calm()
    {
        foreach (Node effect in mGenerateFxTable.Values)
            effect.ReturnOrDestroy();
        mGenerateFxTable.Clear();
        mCurrentGerateFx = -1;
        MaxShield = 0;
    }
}
