namespace Game.Puzzle.Goals;

// These differ only in what the screen shows beside the amount.

public sealed class CollectColorBlockGoal : CollectBlockGoal;

public sealed class CollectSpecialBlockGoal : CollectBlockGoal;

public sealed class CollectRainbowBlockGoal : CollectBlockGoal;

public sealed class CollectObstacleBlockGoal : CollectBlockGoal;
