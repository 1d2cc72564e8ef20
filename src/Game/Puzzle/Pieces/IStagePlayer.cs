namespace Game.Puzzle.Pieces;

/// <summary>
/// The player behind a stage, as far as pieces concern him. A stage host that has one says so by this interface.
/// </summary>
public interface IStagePlayer
{
    /// <summary>Stages lost in a row; a long streak makes the next board a little kinder.</summary>
    int ConsecutiveDefeats { get; }

    /// <summary>A piece was destroyed in play: it counts for quests and charges the helper's skill.</summary>
    void OnBlockDestroyed(int blockID);

    /// <summary>A colour block handed in the mark of the running event.</summary>
    void OnEventBlockCollected();
}
