namespace Game.Puzzle.Levels;

/// <summary>A cell into which a spawner drops, and whether a sign shows there.</summary>
public readonly record struct LevelSpawnerData(int tileIndex, bool iconCheck);
