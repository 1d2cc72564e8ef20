using Game.Puzzle.Collectors;

namespace Game.Puzzle.Board;

// Who is told what happens here.
public sealed partial class PuzzleBoard
{
    /// <summary>The event of this class; none before the board has a host.</summary>
    public T? GetEvent<T>() where T : BoardEventBase => (T?)eventListeners.GetValueOrDefault(typeof(T));

    public void RemoveAllListeners()
    {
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
