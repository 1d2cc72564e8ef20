namespace Game.Tables;

// Pieces and their matches.
public sealed partial class GameTableManager
{
    public void LoadPuzzleTable()
    {
        Load(TableGroup.Puzzle);
        WrapPuzzleTable();
    }

    /// <summary>The special that a rainbow makes of a piece: one of the listed kinds, if it swallowed one of them.</summary>
    public int RainbowSpecialBlocksRandomMatch(int blockID) =>
        SystemConf?.rainbowSpecialBlocksMatchs is { Length: > 0 } kinds && (blockID == 0 || kinds.Contains(blockID))
            ? kinds[App.Current.Rng.Int(kinds.Length)]
            : blockID;
}
