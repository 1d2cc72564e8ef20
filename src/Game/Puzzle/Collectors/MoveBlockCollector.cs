using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;

namespace Game.Puzzle.Collectors;

/// <summary>
/// Collects what was found below its box. Until then it lets the hidden ones change boxes every few moves;
/// all of a level move to the beat of the first.
/// </summary>
public sealed class MoveBlockCollector(PuzzleBoard puzzleBoard) : TileCollector(puzzleBoard)
{
    private int mMovableCyclicTurn = 1;
    private int mCumulativeTurnCount;

    public override void AddListeners()
    {
        RemoveListeners();
        mCurrentBoard.GetEvent<LevelLoadedEvent>()?.AddListener(OnLevelWasLoad);
        mCurrentBoard.GetEvent<LevelRearrangePostEvent>()?.AddListener(OnLevelPostRearranged);
    }

    public override void RemoveListeners()
    {
        mCurrentBoard.GetEvent<LevelLoadedEvent>()?.RemoveListener(OnLevelWasLoad);
        mCurrentBoard.GetEvent<LevelRearrangePostEvent>()?.RemoveListener(OnLevelPostRearranged);
    }

    public bool IsMovableCyclic(int turnCount) => turnCount >= mMovableCyclicTurn;

    public override List<Tile> Collect(bool completed) =>
        CollectLayer(TileLayer.Center, tile => tile is MoveCollectBlock hidden && hidden.mCollectCompleted == completed);

    public override bool Resolve()
    {
        List<Tile> pending = Collect(false);
        if (pending.Count == 0)
            return false;
        List<Tile> cages = new EqualBlockCollector(mCurrentBoard, pending[0].RefID, isBaseID: true).Collect(true);
        List<List<Tile>> clusters = Cluster(cages);
        if (clusters.Count == 0)
            return false;
        List<List<Tile>> free = clusters.ConvertAll(cluster => new List<Tile>(cluster));
        foreach (Tile tile in pending)
            MoveInside((MoveCollectBlock)tile, clusters, free);
        return true;
    }

    private void OnLevelWasLoad(Level level)
    {
        mCumulativeTurnCount = 0;
        Tile? first = CollectLayer(TileLayer.Center, tile => tile.GetBlockSubType() == BlockSubType.MoveCollect).FirstOrDefault();
        mMovableCyclicTurn = Math.Max(1, first?.TileData.intervalTurn ?? 1);
    }

    private void OnLevelPostRearranged(bool isPerformMove)
    {
        if (!isPerformMove || !IsMovableCyclic(++mCumulativeTurnCount))
            return;
        Resolve();
        mCumulativeTurnCount = 0;
    }

    /// <summary>Groups neighbouring boxes. Only the last group grows, so the grouping follows the order of the cells.</summary>
    private List<List<Tile>> Cluster(List<Tile> cages)
    {
        List<List<Tile>> clusters = [];
        foreach (Tile cage in cages)
        {
            if (cage is not ObstacleBlock)
                continue;
            List<Tile> around = [];
            AddNeighbour(cage, -1, 0, around);
            AddNeighbour(cage, 1, 0, around);
            AddNeighbour(cage, 0, -1, around);
            AddNeighbour(cage, 0, 1, around);
            if (clusters.Count == 0 || !around.Exists(clusters[^1].Contains))
                clusters.Add([]);
            clusters[^1].AddIfNotContains(cage);
            clusters[^1].AddRangeNotContains(around);
        }
        return clusters;
    }

    private void AddNeighbour(Tile cage, int dx, int dy, List<Tile> around)
    {
        if (mCurrentBoard.GetTile(cage.LayerType, cage.mX + dx, cage.mY + dy).GetAvailableTile() is ObstacleBlock other)
            around.Add(other);
    }

    private void MoveInside(MoveCollectBlock hidden, List<List<Tile>> clusters, List<List<Tile>> free)
    {
        if (mCurrentBoard.GetTile(TileLayer.Upper, hidden.mX, hidden.mY).GetAvailableTile() is not ObstacleBlock cage)
            return;
        for (int i = 0; i < clusters.Count; i++)
        {
            if (!clusters[i].Contains(cage))
                continue;
            if (free[i].GetRandomItem() is not ObstacleBlock target)
                return;
            if (!hidden.MoveObstacleInside(target))
                continue;
            free[i].Remove(target);
            return;
        }
    }
}
