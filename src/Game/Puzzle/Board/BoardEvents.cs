using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

/// <summary>The grid holds the level's tiles, spawners and event marks.</summary>
public sealed class LevelLoadedEvent : BoardEvent<Level>;

/// <summary>All layers hold their tiles; the spawners don't exist yet.</summary>
public sealed class LevelLayerLoadedEvent : BoardEvent<Level>;

/// <summary>Gravity has started and the board is settling. The payload tells whether a player's move caused it.</summary>
public sealed class LevelRearrangeStartEvent : BoardEvent<bool>;

/// <summary>The board has settled; raised also when the stage has just ended.</summary>
public sealed class LevelRearrangeEndEvent : BoardEvent<bool>;

/// <summary>Follows <see cref="LevelRearrangeEndEvent"/> while the stage goes on.</summary>
public sealed class LevelRearrangePostEvent : BoardEvent<bool>;

/// <summary>The payload is the phase's number, from 1.</summary>
public sealed class BoardPhaseStarted : BoardEvent<int>;

public sealed class BoardPhaseEnd : BoardEvent;

/// <summary>A rail item has exploded; the payload is its node's id.</summary>
public sealed class TrainRailItemCollect : BoardEvent<int>;

/// <summary>A piece of rail has been laid.</summary>
public sealed class TrainRailBlockSpawn : BoardEvent;

/// <summary>A charged generator was hit; coord is its cell index.</summary>
public sealed class GeneratorSpawn : BoardEvent<(int blockId, int coord)>
{
    public void Invoke(int blockId, int coord) => Invoke((blockId, coord));
}

/// <summary>A tile is about to leave the board.</summary>
public sealed class DestroyTileEvent : BoardEvent<Tile>;
