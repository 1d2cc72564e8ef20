using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Pieces.Trains;

namespace Game.Simulation;

/// <summary>
/// How lively a stage plays. A move is idle when it brings no goal nearer, neither by a piece nor by a hit, a fallen
/// row or a step of a train; many of them in a row are dull, however often the stage is won.
/// </summary>
public sealed class StageLife
{
    /// <summary>Points of a move that players remember.</summary>
    private const int BIG = 3500;

    private Dictionary<Tile, int> distances = [];
    private int missing;
    private int score;
    private int phase;
    private int stretch;
    private int longest;
    private bool isPlaying;

    private int plays;
    private int moves;
    private int idle;
    private int big;
    private int stretches;

    /// <summary>The share of idle moves.</summary>
    public float Idle => (float)idle / Math.Max(1, moves);

    /// <summary>The longest row of idle moves in a play, on average.</summary>
    public float Longest => (float)stretches / Math.Max(1, plays);

    /// <summary>Moves of a play that end in a great show, on average.</summary>
    public float Big => (float)big / Math.Max(1, plays);

    /// <summary>The next move comes: what has the last one done?</summary>
    public void OnMove(PuzzleSimulateTask task)
    {
        if (task.CurrentPhaseBoard is not { } board)
            return;
        HashSet<int> wanted = FindWanted(board);
        Dictionary<Tile, int> now = Measure(board, wanted);
        int missingNow = CountMissing(board, task.CurrentScore);
        if (isPlaying)
            Count(task, IsNearer(board, task.CurrentScore, now, missingNow));
        (distances, missing, score, phase) = (now, missingNow, task.CurrentScore.score, task.CurrentScroller!.CurrentPhaseNum);
        isPlaying = true;
    }

    /// <summary>A play is over. The move that wins it surely wasn't idle.</summary>
    public void OnEnd(PuzzleSimulateTask task, bool isWon)
    {
        if (isPlaying && isWon)
            Count(task, isNearer: true);
        plays++;
        stretches += longest;
        stretch = longest = 0;
        isPlaying = false;
    }

    private void Count(PuzzleSimulateTask task, bool isNearer)
    {
        moves++;
        if (task.CurrentScore.score - score >= BIG)
            big++;
        stretch = isNearer ? 0 : stretch + 1;
        idle += isNearer ? 0 : 1;
        longest = Math.Max(longest, stretch);
    }

    private bool IsNearer(PuzzleBoard board, GameState state, Dictionary<Tile, int> now, int missingNow)
    {
        if (board.CurrentPuzzleScroller?.CurrentPhaseNum != phase || missingNow < missing
            || board.CurrentLevel.goals.Exists(goal => goal is ReachScoreGoal && !goal.IsComplete(state)))
            return true;
        foreach ((Tile tile, int before) in distances)
        {
            if (!now.TryGetValue(tile, out int left) || left < before)
                return true;
        }
        return false;
    }

    private static int CountMissing(PuzzleBoard board, GameState state) => board.CurrentLevel.goals.OfType<CollectBlockGoal>()
        .Where(goal => goal is not DestroyAllProliferationGoal)
        .Sum(goal => Math.Max(0, goal.amount - state.GetCollectBlockAmount(goal.collect, goal.isBase)));

    /// <summary>The kinds of obstacles that the goals ask for, those that these hide in, and those that they come from.</summary>
    private static HashSet<int> FindWanted(PuzzleBoard board)
    {
        GameTableManager tables = GameTableManager.Instance;
        HashSet<int> wanted = [];
        foreach (CollectBlockGoal goal in board.CurrentLevel.goals.OfType<CollectBlockGoal>())
        {
            if (tables.GetBlockData(goal.collect) is not { type: BlockType.Obstacle or BlockType.Partition } row)
                continue;
            wanted.Add(row.baseID);
            wanted.Add(row.refID);
            foreach (BlockData source in tables.FindTable<BlockData>()!.Values)
            {
                if (source.cloneBlockID > 0 && tables.GetBlockData(source.cloneBlockID)?.baseID == row.baseID)
                    wanted.Add(source.baseID);
            }
        }
        return wanted;
    }

    private static Dictionary<Tile, int> Measure(PuzzleBoard board, HashSet<int> wanted)
    {
        Dictionary<Tile, int> found = [];
        for (TileLayer layer = TileLayer.Lowest; layer <= TileLayer.Column; layer++)
        {
            foreach (Tile? slot in board.GetLayer(layer) ?? [])
            {
                if (slot.GetAvailableTile() is not { } tile || !wanted.Contains(tile.BaseID))
                    continue;
                found[tile] = Distance(tile);
                if (tile is PieceCollectBlock picture)
                    AddLid(board, picture, found);
                else if (layer < TileLayer.Upper && tile.GetExistUpperTile(isHigher: true, checkLockTransformBlock: true) is { } cover)
                    found[cover] = Distance(cover);
            }
        }
        return found;
    }

    /// <summary>What lies on a picture has to go before it is found.</summary>
    private static void AddLid(PuzzleBoard board, PieceCollectBlock picture, Dictionary<Tile, int> found)
    {
        int width = board.CurrentLevel.width;
        foreach (int cell in picture.CollectRanges)
        {
            if (board.GetTile(TileLayer.Lower, cell % width, cell / width).GetAvailableTile() is { } lid)
                found[lid] = Distance(lid);
        }
    }

    private static int Distance(Tile tile) => tile switch
    {
        BucketBlock bucket => bucket.CollectCount,
        GoalCollectBlock => -tile.mY,
        TrainBlock train => -train.RailWaypoints.IndexOf(tile.GetCoord()),
        ManualColorTransformBlock pot => pot.NearMatchColor < BlockColor.Random ? 0 : 1,
        _ => tile.GetHitCount(),
    };
}
