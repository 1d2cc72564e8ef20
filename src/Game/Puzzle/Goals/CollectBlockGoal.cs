namespace Game.Puzzle.Goals;

/// <summary>Destroy so many of a block within the phase.</summary>
public class CollectBlockGoal : Goal
{
    /// <summary>All variants of the block count, not only this one.</summary>
    public bool isBase = true;
    [RefersTo<BlockData>] public int collect;
    public int amount;

    /// <summary>The amounts of all phases together, for the screen.</summary>
    public int totalCount;

    public override bool IsComplete(GameState state) =>
        state.GetCollectBlockAmount(collect, isBase) is >= 1 and var count && count >= amount;

    public override string ToString() => $"Collect {amount} {collect}";
}
