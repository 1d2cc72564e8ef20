namespace Game.Puzzle.Goals;

/// <summary>Leave nothing of a block that spreads. How many there will be, nobody knows.</summary>
public sealed class DestroyAllProliferationGoal : CollectBlockGoal
{
    /// <summary>Set with the last one destroyed; what grew again after that wouldn't matter.</summary>
    public bool completed;
    public bool destroyedAllBlocks;

    public override void Reset() => completed = destroyedAllBlocks = false;

    public override bool IsComplete(GameState state) =>
        state.GetCollectBlockAmount(collect, isBase) is >= 1 and var count ? count >= amount : completed;

    public override string ToString() => $"DestroyAllProliferationGoal {collect}";
}
