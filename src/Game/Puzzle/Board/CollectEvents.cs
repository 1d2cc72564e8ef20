namespace Game.Puzzle.Board;

/// <summary>
/// Which limited event marks colour blocks at the moment. The player's side fills it in; boards without a player have none.
/// </summary>
public sealed class CollectEvents
{
    /// <summary>The key of the running event's row, or 0.</summary>
    public Func<int> Running { get; set; } = () => 0;
}
