using Game.Puzzle.Collectors;
using Game.Puzzle.Pieces.Obstacles;

namespace Game.Puzzle.Board;

// Who is told what happens here.
public sealed partial class PuzzleBoard
{
    /// <summary>The event of this class; none before the board has a host.</summary>
    public T? GetEvent<T>() where T : BoardEventBase => (T?)eventListeners.GetValueOrDefault(typeof(T));

    /// <summary>The order in which full buckets tip over; made when the first bucket asks for it.</summary>
    public BucketBlockController GetCurrentBucketController() => CurrentBucketController ??= new BucketBlockController(this);

    public BucketBlockController? CurrentBucketController { get; private set; }

    public void RemoveAllListeners()
    {
        CurrentBucketController?.Clear();
        CurrentBucketController = null;
        foreach (TileCollector collector in blockCollectors)
            collector.RemoveListeners();
        foreach (BoardEventBase raised in eventListeners.Values)
            raised.RemoveAllListeners();
    }

    private void RegisterEvents()
    {
        eventListeners.Clear();
        BoardEventBase[] all =
        [
            new LevelLoadedEvent(), new LevelRearrangeStartEvent(), new LevelRearrangeEndEvent(),
            new LevelRearrangePostEvent(), new LevelLayerLoadedEvent(), new BoardPhaseStarted(), new BoardPhaseEnd(),
            new TrainRailItemCollect(), new TrainRailBlockSpawn(), new GeneratorSpawn(), new DestroyTileEvent(),
        ];
        foreach (BoardEventBase raised in all)
            eventListeners.Add(raised.GetType(), raised);
    }
}
