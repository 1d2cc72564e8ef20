namespace Game.Puzzle.Levels;

/// <summary>Drops a given piece now and then, while there are few on the board.</summary>
public sealed class AssignmentLevelSpawner : DynamicLevelSpawner
{
    public bool showIcon = true;
    public int blockID;

    /// <summary>Emptied cells between two drops.</summary>
    public int chargingNumber = 10;
    public int maxSpawnCount = 10;

    /// <summary>Most on the board at the same time.</summary>
    public int activityLimitCount = 10;

    /// <summary>Whether it drops something that must fall to a goal post.</summary>
    public bool IsGoalCollectBlock() =>
        GameTableManager.GetNullableData<BlockData>(blockID) is { sub: BlockSubType.GoalCollect };

    public override string ToString() => $"[{groupID}] Assignment ({blockID})";
}
