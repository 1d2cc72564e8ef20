namespace Game.Puzzle.Board;

/// <summary>A spawner that works during play.</summary>
public class DynamicLevelSpawner : LevelSpawner;
