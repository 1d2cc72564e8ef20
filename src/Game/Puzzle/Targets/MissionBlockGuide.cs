/*
 * Collects targets in stages, each adding to mTargetList and returning true once the wanted number
 * is reached, which stops the chain. The stages for climbers, obstacles and colour blocks draw at
 * random from a plain list. The two goal stages instead file tiles in candidates by the cost that
 * CostOf computes, and draw from the cheapest group first. The returned list is the object's own
 * and is cleared at the next call, so a caller that wants to keep the result must copy it.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Targets;

/// <summary>
/// Picks what helps the goals most: a climber first, then the goal pieces that are cheapest to free, then any
/// obstacle, then what holds up a falling goal piece, and colour blocks last.
/// </summary>
public sealed class MissionBlockGuide : GuideTargetBase
{
    // What a target costs before the hits that it takes; the cheapest goes first.
    private const int COST_COVERED = 10;
    /// <summary>
    /// Each start value leaves a band of ten: an obstacle with a hit count of 2 below an item costs
    /// 30 + 2 + 1 = 33. Taller stacks or higher hit counts can run over into the next band.
    /// </summary>
    private const int COST_BELOW_ITEM = 20;
    private const int COST_OBSTACLE_BELOW_ITEM = 30;
    private const int COST_COLOR_BELOW_ITEM = 40;
    private const int CANNOT_BE_FREED = -1;

    private readonly SortedDictionary<int, List<Tile>> candidates = [];

    /// <summary>Up to so many targets, each once.</summary>
    public List<Tile> FoundTargetBlock(PuzzleBoard board, int count)
    {
        mTargetList.Clear();
        // The short-circuiting || is the order of preference: a later stage runs only while
        // targets are still missing. With a count of 0 the first stage already returns true and
        // the list stays empty.
        _ = GetClimbObstacleBlock(board, count) || GetCollectableBlock(board, count) || GetRandomObstacleBlock(board, count)
            || GetRandomGoalCollect(board, count) || GetRandomColorBlock(board, count);
        return mTargetList;
    }

    private bool GetClimbObstacleBlock(PuzzleBoard board, int explodeCount)
    {
        List<Tile> found = [];
        foreach (Tile? tile in board.GetLayer(TileLayer.Upper) ?? [])
        {
            if (tile.GetAvailableTile() is { } climber && IsFree(climber) && climber.IsDestuctable()
                && climber.GetBlockType() == BlockType.Obstacle && climber.GetBlockSubType() == BlockSubType.ClimbHead)
                found.Add(climber);
        }
        return Fill(board, found, explodeCount);
    }

    private bool GetCollectableBlock(PuzzleBoard board, int explodeCount)
    {
        candidates.Clear();
        List<(int cost, Tile tile)> belowItems = [];
        foreach (Tile tile in MissingPieces(board))
        {
            // The picture itself is no target; each cell it spans is filed instead. Other pieces
            // are filed directly, and only a goal item that can't be freed leads to the obstacle
            // in the row beneath it, mY + 1.
            if (tile is PieceCollectBlock picture)
            {
                foreach (int cell in picture.CollectRanges)
                    AddCoverOfPicture(board, cell % board.CurrentLevel.width, cell / board.CurrentLevel.width);
            }
            else if (!AddGoalPiece(board, tile) && tile.GetBlockSubType() == BlockSubType.GoalCollect
                && AddObstacleOrColor(board, tile.mX, tile.mY + 1, BlockType.Obstacle, COST_OBSTACLE_BELOW_ITEM, belowItems))
                AddOneOf(board, belowItems);
        }
        return FillByCost(board, explodeCount);
    }

    private bool GetRandomObstacleBlock(PuzzleBoard board, int explodeCount)
    {
        List<Tile> found = [];
        for (int y = 0; y < board.CurrentLevel.height; y++)
        {
            for (int x = 0; x < board.CurrentLevel.width; x++)
            {
                if (board.GetTopLayerTile(x, y) is { } tile && tile.IsDestuctable() && tile.GetBlockType() == BlockType.Obstacle
                    && AvaliaveTargetTile(tile) && !(tile.IsGroupTile && tile.GetTransitionRemainStep() == 0))
                    found.Add(tile);
            }
        }
        return Fill(board, found, explodeCount);
    }

    private bool GetRandomGoalCollect(PuzzleBoard board, int explodeCount)
    {
        candidates.Clear();
        List<(int cost, Tile tile)> found = [];
        foreach (Tile item in MissingPieces(board))
        {
            // What lies straight below comes first; only if that gives no target are the two
            // diagonals searched, for obstacles and then for colour blocks.
            if (item.GetBlockSubType() != BlockSubType.GoalCollect || AddBelow(board, item.mX, item.mY + 1))
                continue;
            found.Clear();
            AddDiagonals(BlockType.Obstacle, COST_OBSTACLE_BELOW_ITEM);
            if (found.Count == 0)
                AddDiagonals(BlockType.Normal, COST_COLOR_BELOW_ITEM);
            AddOneOf(board, found);

            void AddDiagonals(BlockType type, int cost)
            {
                AddObstacleOrColor(board, item.mX + 1, item.mY + 1, type, cost, found);
                AddObstacleOrColor(board, item.mX - 1, item.mY + 1, type, cost, found);
            }
        }
        return FillByCost(board, explodeCount);
    }

    /// <summary>The pieces that goals still ask for and that nothing else has chosen.</summary>
    private static IEnumerable<Tile> MissingPieces(PuzzleBoard board)
    {
        if (board.CurrentGameState?.TryGoalCollectBlocks(out List<CollectBlockGoal>? goals, inComplete: true) != true)
            return [];
        // If two goals yield the same piece, Fill drops the second copy.
        return goals!.SelectMany(goal => board.CollectTilesByID(goal.collect, goal.isBase)).Where(IsFree);
    }

    private bool GetRandomColorBlock(PuzzleBoard board, int explodeCount)
    {
        List<Tile> found = [];
        foreach (Tile? tile in board.CenterLayer)
        {
            if (tile.GetMatchBlockColor() != BlockColor.None && AvaliaveTargetTile(tile) && CheckUpperTile(board, tile!) is { } target)
                found.Add(target);
        }
        return Fill(board, found, explodeCount);
    }

    /// <summary>What a hit on a colour block meets: itself, or a cover that can't be destroyed.</summary>
    private static Tile? CheckUpperTile(PuzzleBoard board, Tile tile)
    {
        // No cover, or an open one, leaves the block itself as the target. A closed cover that can
        // be destroyed gives null.
        if (board.GetTile(TileLayer.Upper, tile.mX, tile.mY).GetAvailableTile() is not { IsOpenCover: false } cover)
            return tile;
        return !cover.IsDestuctable() && AvaliaveTargetTile(cover) ? cover : null;
    }

    /// <summary>Files a goal piece, or what covers it. False when it can't be freed.</summary>
    private bool AddGoalPiece(PuzzleBoard board, Tile tile)
    {
        if (tile.GetBlockSubType() == BlockSubType.ColorExplode && !IsUnderItsColor(board, tile))
            return false;
        // Covers are included in this cost. A piece and its cover with a hit count of 1 each make
        // 2 + 2 = 4, and COST_COVERED lifts that to 14, behind an open piece at 2.
        int cost = CostOf(tile, 0, isGoalPiece: true);
        if (cost == CANNOT_BE_FREED)
            return false;
        Tile? cover = tile.GetExistUpperTile(isHigher: true, checkLockTransformBlock: true);
        Tile target = cover ?? tile;
        // The hit goes to the cover if there is one, so only an open piece has to be destructable
        // itself.
        if (!AvaliaveTargetTile(target) || (cover == null && !tile.IsDestuctable()))
            return false;
        File(cover == null ? cost : cost + COST_COVERED, target);
        return true;
    }

    /// <summary>A coloured floor only goes when its colour explodes on top of it.</summary>
    private static bool IsUnderItsColor(PuzzleBoard board, Tile floor) =>
        board.GetTile(TileLayer.Center, floor.mX, floor.mY).GetMatchBlockColor() is not BlockColor.None and var color
        && floor.IsOverlapExplode(color);

    private void AddCoverOfPicture(PuzzleBoard board, int x, int y)
    {
        // The cost is that of the whole stack from the floor up, but the hit goes to the topmost
        // tile.
        if (board.GetTopLayerTile(x, y) is { } top && top.IsDestuctable() && AvaliaveTargetTile(top)
            && board.GetTile(TileLayer.Lower, x, y).GetAvailableTile() is { } cover && cover.IsDestuctable()
            && CostOf(cover, COST_COVERED) is not CANNOT_BE_FREED and var cost)
            File(cost, top);
    }

    private bool AddBelow(PuzzleBoard board, int x, int y)
    {
        // The doubled "not" binds cost only when CostOf returns something other than
        // CANNOT_BE_FREED.
        if (board.GetTopLayerTile(x, y) is not { } top || !AvaliaveTargetTile(top)
            || CostOf(top, COST_BELOW_ITEM) is not (not CANNOT_BE_FREED and var cost))
            return false;
        File(cost, top);
        return true;
    }

    private static bool AddObstacleOrColor(
        PuzzleBoard board, int x, int y, BlockType type, int explodeCost, List<(int cost, Tile tile)> found)
    {
        if (board.GetTopLayerTile(x, y) is not { } top || !top.IsDestuctable() || top.GetBlockType() != type
            || !AvaliaveTargetTile(top) || CostOf(top, explodeCost) is not (not CANNOT_BE_FREED and var cost))
            return false;
        found.Add((cost, top));
        return true;
    }

    private void AddOneOf(PuzzleBoard board, List<(int cost, Tile tile)> found)
    {
        if (found.Count == 0)
            return;
        // One draw for each call, so that two diagonal neighbours don't double an item's share of
        // the candidates.
        var (cost, tile) = found[board.App.Rng.Int(found.Count)];
        File(cost, tile);
    }

    /// <summary>
    /// The hits that a piece and all above it take. A goal piece itself need not be destructable, and may lie under an
    /// open lock.
    /// </summary>
    private static int CostOf(Tile? tile, int cost, bool isGoalPiece = false)
    {
        while (tile != null)
        {
            // One tile that fails these tests rules out the whole stack.
            if ((!isGoalPiece && !tile.IsDestuctable()) || tile is SpecialBlock || !tile.IsWorthHitting
                || (tile.IsGroupTile && !tile.HasFlag(TileFlags.GroupMember)))
                return CANNOT_BE_FREED;
            // The extra 1 makes each layer count, even one with a hit count of 0.
            cost += tile.GetHitCount() + 1;
            Tile? above = tile.GetExistUpperTile(isHigher: false, checkLockTransformBlock: isGoalPiece);
            // A generator with nothing above it makes the result 0, whatever was added so far,
            // which puts it ahead of the other costs.
            if (above == null && tile.GetBlockSubType() == BlockSubType.Generator)
                return 0;
            tile = above;
            isGoalPiece = false;
        }
        return cost;
    }

    private void File(int cost, Tile tile)
    {
        if (!candidates.TryGetValue(cost, out List<Tile>? tiles))
            candidates[cost] = tiles = [];
        tiles.Add(tile);
    }

    private bool FillByCost(PuzzleBoard board, int explodeCount)
    {
        foreach (List<Tile> tiles in candidates.Values)
        {
            // A group is used up before the next dearer one is opened, and what it gave stays in
            // the target list.
            if (Fill(board, tiles, explodeCount))
                return true;
        }
        return false;
    }

    private bool Fill(PuzzleBoard board, List<Tile> found, int explodeCount)
    {
        // Duplicates add nothing to the targets, so the loop relies on Take removing what it draws
        // from found. With 3 wanted, 1 present and 1 new tile found, the result is 2 targets and
        // false, and the next group or stage goes on.
        while (mTargetList.Count < explodeCount && found.Count > 0)
            mTargetList.AddIfNotContains(board.App.Rng.Take(found));
        return mTargetList.Count >= explodeCount;
    }
}
