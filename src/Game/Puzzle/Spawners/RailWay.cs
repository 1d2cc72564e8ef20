namespace Game.Puzzle.Spawners;

/// <summary>A piece of track that is still to be laid.</summary>
/// <param name="group">The line to which it belongs.</param>
/// <param name="id">The block of the track.</param>
public readonly record struct RailWay(int group, int id, int x, int y);
