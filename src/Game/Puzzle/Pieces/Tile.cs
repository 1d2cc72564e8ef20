using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Pieces;

/// <summary>
/// A piece on the board: what stands in one cell of one layer. The board drives it, its row says what it is,
/// and its class only adds what no row can say.
/// </summary>
public abstract partial class Tile : Component
{
    public int mX;
    public int mY;
    public Sequence? MoveSequence;
    public BlockAnchor MoveDirection = BlockAnchor.Bottom;
    public TileFlags mFlags;
    public int BlockID;
    public int BaseID;
    public int GroupID;
    public int RefID;

    /// <summary>Which of its board's pieces it is, in the order in which they came.</summary>
    public int Age;
    public int CurrentShield;
    public TileLayer LayerType = TileLayer.Center;
    public Animator? Animator;
    public PuzzleBoard Board = null!;
    public BlockData TileData;
    public SpriteRenderer? Sprite;
    public SpriteRenderer[] Sprites = [];
    public int[] SortingOrders = [];
    public TileCache? mTileCache;
    public TileTextRenderer? ShieldText;
    protected Node? mExplodeLockedEffect;
    protected readonly List<Node> mMatchEffects = [];
    protected int mBoosterDamageEffctIndex;

    /// <summary>Where the piece stands, seen from the board.</summary>
    public Vector2 Position => Node.Position;

    /// <summary>The id under which a rainbow bomb looks for its like.</summary>
    public virtual int MatchBlockID => BlockID;

    public bool IsDestroyed => !HasFlag(TileFlags.Spawned);
    public bool IsGroupTile => GroupID != 0;
    public bool IsEmptyShield => CurrentShield == 0;
    public bool IsCenterLayer => LayerType == TileLayer.Center;
    public bool IsSelectExplode => TileData.selectExplodeCheck == 1;
    public bool IsGenExplode => TileData.genExplodeCheck == 1;
    public bool IsProliferationCheck => TileData.proliferationCheck == 1;
    public bool IsCollectCheck => TileData.collectCheck == 1;

    /// <summary>Whether it still falls or slides.</summary>
    public bool IsRearranging => MoveSequence is { Running: true } && IsAvailable() && IsMoveable();

    public bool HasFlag(TileFlags any) => (mFlags & any) != 0;
    public void AddFlag(TileFlags flags) => mFlags |= flags;
    public void RemoveFlag(TileFlags flags) => mFlags &= ~flags;
    public void RemoveAllFlags() => mFlags = TileFlags.Default;

    public int GetCoord() => mX + mY * Board.CurrentLevel!.width;
    public int GetScore() => TileData.score;
    public BlockType GetBlockType() => TileData.type;
    public BlockSubType GetBlockSubType() => TileData.sub;
    public TileCache? GetCache() => mTileCache;
    public int Distance(int x, int y) => Math.Abs(mX - x) + Math.Abs(mY - y);
    public bool EqualCoord(int x, int y) => mX == x && mY == y;

    public void SetCoordinate(int x, int y)
    {
        mX = x;
        mY = y;
    }

    public void SetRotation(float degrees) => Node.Rotation = degrees;

    /// <summary>Moves the picture only; the cell stays.</summary>
    public virtual void SetPosition(Vector2 position) => Node.WorldPosition = position;

    public virtual bool IsGeneralExplode() => TileData.specialExplodeCheck == 1;
    public virtual bool IsMatchCheck() => TileData.matchCheck == 1;
    public virtual bool IsPartition() => false;

    /// <summary>A cover that lets everything through to the piece below, as an open lock does.</summary>
    public virtual bool IsOpenCover => false;

    /// <summary>Whether nothing may take the piece's place: there will never be another.</summary>
    public virtual bool IsIrreplaceable => false;

    /// <summary>Whether the touch of a booster may choose the piece.</summary>
    public virtual bool IsBoosterTarget => true;

    /// <summary>Goes by itself although it has a group, as a train does.</summary>
    public virtual bool IsOwnGroup => false;

    /// <summary>Whether a missile or skill gains anything by hitting the piece.</summary>
    public virtual bool IsWorthHitting => true;

    public virtual bool IsAvailable() => (mFlags & (TileFlags.Spawned | TileFlags.Exploding)) == TileFlags.Spawned;
    public virtual bool IsDestuctable() => HasFlag(TileFlags.Destructable);
    public virtual bool IsHoleLike() => !HasFlag(TileFlags.Destructable) && TileData.moveCheck != 1;

    public virtual bool IsMoveable() =>
        TileData.moveCheck == 1 && (!IsCenterLayer || CoverOfCenter() is not { } cover || cover.IsMoveable());

    public virtual bool IsMatchable() =>
        IsCenterLayer && IsMatchCheck() && (CoverOfCenter() is not { } cover || cover.IsMatchCheck());

    /// <summary>Whether a match of this colour beside the piece hits it.</summary>
    public virtual bool IsMatchExplode(BlockColor color) => !IsExistUpperTile(true) && Answers(TileData.nearExplodeMatch, color);

    /// <summary>Whether a match of this colour in its own cell hits it.</summary>
    public bool IsOverlapExplode(BlockColor color) => Answers(TileData.overlapExplodeMatch, color);

    public virtual bool IsExistUpperTile(bool checkLockTransformBlock) =>
        GetExistUpperTile(isHigher: false, checkLockTransformBlock) != null;

    /// <summary>The nearest piece above in the same cell, or the topmost one.</summary>
    public virtual Tile? GetExistUpperTile(bool isHigher, bool checkLockTransformBlock)
    {
        Tile? found = null;
        for (TileLayer layer = LayerType + 1; layer <= TileLayer.Upper; layer++)
        {
            if (Board.GetTile(layer, mX, mY).GetAvailableTile() is not { } above || (checkLockTransformBlock && above.IsOpenCover))
                continue;
            found = above;
            if (!isHigher)
                break;
        }
        return found;
    }

    /// <summary>The pieces that an explosion of this one takes, itself included when it goes.</summary>
    public abstract List<Tile> Explode(bool isHandleMatches);

    /// <summary>The same for pieces that take their time; the list is complete when the routine ends.</summary>
    public abstract IEnumerator<Wait> Explode(bool isHandleMatches, List<Tile> explodeTiles);

    public virtual bool IsExplodeRoutine() => false;

    /// <summary>Books the destroyed piece for the goals.</summary>
    public abstract void UpdateGameState(GameState state);

    /// <summary>Adds what a match of the colour hits around the piece.</summary>
    public virtual void ExplodeMatchTiles(BlockColor blockColor, List<Tile> explosionTiles)
    {
        if (!IsCenterLayer)
            return;
        explosionTiles.AddIfNotContains(Board.GetMatchExplodeTile(blockColor, mX + 1, mY));
        explosionTiles.AddIfNotContains(Board.GetMatchExplodeTile(blockColor, mX - 1, mY));
        explosionTiles.AddIfNotContains(Board.GetMatchExplodeTile(blockColor, mX, mY + 1));
        explosionTiles.AddIfNotContains(Board.GetMatchExplodeTile(blockColor, mX, mY - 1));
    }

    /// <summary>Adds what its explosion hits in its own cell.</summary>
    public virtual void ExplodeOverlapTiles(List<Tile> explosionTiles) { }

    private Tile? CoverOfCenter() => Board.GetTile(TileLayer.Upper, mX, mY).GetAvailableTile();

    private static bool Answers(BlockColor wanted, BlockColor color) => wanted switch
    {
        BlockColor.Random => true,
        BlockColor.None => false,
        _ => wanted == color,
    };
}
