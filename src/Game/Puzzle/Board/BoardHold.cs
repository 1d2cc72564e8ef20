namespace Game.Puzzle.Board;

/// <summary>
/// One counted condition that somebody keeps on a board. Take it with <c>using</c> in a routine or tie it to the
/// piece's life: then it is let go on every path, also when the routine is stopped or the piece destroyed.
/// </summary>
public sealed class BoardHold : IDisposable
{
    private readonly PuzzleBoard board;
    private readonly PBCondiType condition;
    private readonly int load;
    private bool released;

    internal BoardHold(PuzzleBoard board, PBCondiType condition, int load)
    {
        this.board = board;
        this.condition = condition;
        this.load = load;
        board.AddPBConditionARC(condition);
    }

    public void Dispose()
    {
        if (released)
            return;
        released = true;
        board.Release(condition, load);
    }
}
