/*
 * Keeps a queue of track cells that the level names but the board lacks, and lays the first of
 * them each time a rail item is collected. The queue is built anew from level and board whenever
 * the level has loaded, so a resumed game needs no saved queue. After each turn of laying,
 * TrainRailBlockSpawn is raised for the listeners.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces.Trains;

namespace Game.Puzzle.Spawners;

/// <summary>Lays a piece of missing track for every rail item that the player breaks, line after line.</summary>
public sealed class TrainRailSpawner(PuzzleBoard puzzleBoard) : DynamicBlockSpawner(puzzleBoard)
{
    private const int SOUND_LAID = 10312;

    private readonly Queue<RailWay> mDynamicRails = [];

    public override void Initialize(Level level, LevelSpawner spawner, int index)
    {
        base.Initialize(level, spawner, index);
        Keep(CurrentBoard.GetEvent<LevelLoadedEvent>()?.AddListener(OnLevelWasLoad));
        Keep(CurrentBoard.GetEvent<TrainRailItemCollect>()?.AddListener(OnRailItemCollected));
    }

    public override bool IsAvailable() => mDynamicRails.Count > 0 && !IsGameEnd();

    /// <summary>Lists what is missing. Track that an interrupted game had laid is there already.</summary>
    private void OnLevelWasLoad(Level level)
    {
        mDynamicRails.Clear();
        foreach ((int group, List<int> line) in level.trainRailGroups)
        {
            foreach (int cell in line)
            {
                // Cells count row by row: with a width of 9, cell 21 is x 3, y 2.
                int x = cell % level.width, y = cell / level.width;
                // A cell on which a train stands is left out, even if the board has no rail there.
                if (level.GetTile(TileLayer.Lower, x, y) is { } record
                    && GameTableManager.Instance.GetBlockData(record.index) is { sub: BlockSubType.TrainRail }
                    && CurrentBoard.GetTile(TileLayer.Lower, x, y).GetAvailableTile()?.GetBlockSubType() != BlockSubType.TrainRail
                    && CurrentBoard.GetCenterAvailableTile(x, y) is not TrainBlock)
                    mDynamicRails.Enqueue(new RailWay(group, record.index, x, y));
            }
        }
    }

    private void OnRailItemCollected(int item)
    {
        // Dequeue throws on an empty queue, so an item broken after the last piece was laid, or
        // after the stage has ended, does nothing here.
        if (!IsAvailable())
            return;
        CreateDynamicRailBlock(mDynamicRails.Dequeue());
        CurrentBoard.GetEvent<TrainRailBlockSpawn>()?.Invoke();
    }

    private void CreateDynamicRailBlock(RailWay rail)
    {
        if (CurrentBoard.CreateTileFromIndex(rail.x, rail.y, rail.id, rail.group, usePool: false) != null)
            SoundManager.Instance.PlaySound(SOUND_LAID);
    }
}
