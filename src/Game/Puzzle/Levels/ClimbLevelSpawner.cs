namespace Game.Puzzle.Levels;

/// <summary>Sends climbers from the bottom.</summary>
public sealed class ClimbLevelSpawner : DynamicLevelSpawner
{
    public bool isStarted;
    public int blockID;
    public int spawnTileCount = 1;

    /// <summary>Moves between two waves.</summary>
    public int spawnTurnCount = 1;
    public int activityLimitCount = 1;

    public override string ToString() => $"[{groupID}] Climb ({blockID})";
}
