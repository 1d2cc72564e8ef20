namespace Game.Puzzle.Board;

/// <summary>
/// The promise that tiles will fall once more before the board has settled. A move may shake the board
/// several times; only the fall after which nobody holds such a promise ends the move.
/// </summary>
internal sealed class GravityDue : IDisposable
{
    private PuzzleBoard? board;

    public GravityDue(PuzzleBoard board)
    {
        this.board = board;
        board.GravityPromises++;
    }

    public void Dispose()
    {
        if (board is not { } promised)
            return;
        board = null;
        // A fall that was broken off must not leave the board closed.
        if (--promised.GravityPromises == 0)
            promised.RemovePBCondition(PBCondiType.ApplyGravity);
    }
}
