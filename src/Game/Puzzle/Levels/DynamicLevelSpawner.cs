namespace Game.Puzzle.Levels;

/// <summary>A spawner that works during play.</summary>
public class DynamicLevelSpawner : LevelSpawner;
