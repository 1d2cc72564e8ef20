using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// How falling looks. The cells are settled at once; the tiles follow their ways afterwards, each in one motion.
public sealed partial class PuzzleBoard
{
    private const float FALL_ANGLE = 45;

    /// <summary>The tile was dropped in by a spawner and has its motion already.</summary>
    private const int DROPPED = -1;

    /// <summary>A stretch of a tile's way without a turn.</summary>
    /// <param name="Side">-1 to the left, 1 to the right, 0 straight down.</param>
    private readonly record struct Fall(Tile Tile, Vector2 To, float From, float Until, int Side);

    private readonly List<Fall> falls = [];

    /// <summary>The latest stretch of every tile that has moved in this fall.</summary>
    private readonly Dictionary<Tile, int> latestFalls = [];

    private int landingRow;

    private IEnumerator<Wait> ApplyGravityInternal()
    {
        fallingElapseTime = 0;
        falls.Clear();
        latestFalls.Clear();
        bool isFalling;
        do
        {
            isFalling = TileFallingRecursive();
            fallingElapseTime += gravitySpeed;
        }
        while (isFalling);

        foreach (Fall fall in falls)
            AddToMotion(fall);
        landingRow = 0;
        List<Tile?> center = CenterLayer;
        for (int i = 0; i < center.Count; i++)
        {
            if (center[i] is not { MoveSequence: { } motion } tile || !tile.IsBlockMoveable())
                continue;
            if (latestFalls.ContainsKey(tile))
                motion.Ease(Ease.InQuad).Append(() => Land(tile)).Play();
            else if (!motion.Running)
                tile.MoveSequenceKill(complete: false);
        }
        yield return Wait.Seconds(fallingElapseTime);
    }

    /// <summary>Drops a tile that a spawner has just made into its cell.</summary>
    public float MoveTileToCreatePosition(Tile tile, int x, int y, Vector2 newPos, float fallingTime)
    {
        if (CurrentlyAwardingSkiped())
        {
            tile.MoveSequenceKill(complete: false);
            tile.SetPosition(newPos);
            return fallingTime;
        }
        tile.OnDropSpawning();
        tile.MoveSequenceCreate();
        tile.MoveSequence!.Insert(fallingElapseTime, MoveTile(tile, newPos, fallingTime).Started(tile.OnDropFalling));
        latestFalls[tile] = DROPPED;
        return fallingTime;
    }

    private bool MoveTileToNewPosition(Tile tile, int tx, int ty)
    {
        if (ty <= tile.mY)
            return false;
        int x = tile.mX, y = tile.mY;
        int side = Math.Sign(tx - x);
        tile.MoveDirection = side switch
        {
            < 0 => BlockAnchor.Left,
            > 0 => BlockAnchor.Right,
            _ => BlockAnchor.Bottom,
        };
        PuzzleTileGrid grid = CurrentPuzzleGrid!;
        grid.SetTile(TileLayer.Center, tile, tx, ty, coordinate: true);
        grid.SetTile(TileLayer.Center, null, x, y, coordinate: false);
        if (CurrentlyAwardingSkiped())
            tile.SetPosition(CellPosition(tile));
        else
            NoteFall(tile, CellPosition(tile), side);
        return true;
    }

    /// <summary>Remembers a step; one that goes straight on from the last only makes that longer.</summary>
    private void NoteFall(Tile tile, Vector2 to, int side)
    {
        float until = fallingElapseTime + gravitySpeed;
        int latest = latestFalls.GetValueOrDefault(tile, DROPPED);
        if (latest != DROPPED && side == 0 && falls[latest] is { Side: 0 } before && before.Until == fallingElapseTime)
        {
            falls[latest] = before with { To = to, Until = until };
            return;
        }
        if (latestFalls.TryAdd(tile, DROPPED))
        {
            BlockAnchor direction = tile.MoveDirection;
            tile.MoveSequenceKill(complete: false);
            tile.MoveSequenceCreate();
            tile.MoveDirection = direction;
            tile.PlayAnimation(BlockAnimType.Falling, BlockAnchor.Left);
        }
        latestFalls[tile] = falls.Count;
        falls.Add(new Fall(tile, to, fallingElapseTime, until, side));
    }

    private void AddToMotion(in Fall fall)
    {
        Tile tile = fall.Tile;
        if (tile.MoveSequence is not { } motion)
            return;
        float time = fall.Until - fall.From;
        Tween move = MoveTile(tile, fall.To, time);
        if (fall.Side != 0)
        {
            motion.Insert(fall.From, Rotate(tile.Node, fall.Side * FALL_ANGLE, time).Ease(Ease.InCubic));
            move.Ended(() => tile.SetRotation(0));
        }
        motion.Insert(fall.From, move);
    }

    private void Land(Tile tile)
    {
        tile.OnFallLanding();
        if (tile.mY == landingRow)
            return;
        landingRow = tile.mY;
        SoundManager.Instance.PlaySound(SoundManager.mCandyFallingSound);
    }
}
