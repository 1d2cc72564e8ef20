namespace Game.Tests.Puzzle.Board;

/// <summary>Whole moves on small boards: swap, burst, fall.</summary>
public class PlayTests
{
    [Fact]
    public void ALineBurstsAndTheRestFalls()
    {
        using var board = new TestBoard("""
            Y G B   >  . . .
            G R G   >  Y G B
            R B R   >  G B G
            """);

        board.Swap(1, 1, 1, 2);

        Assert.Equal(board.After, board.Draw());
        Assert.Equal(19, board.Stage.CurrentLimit);
        Assert.Equal(1, board.Stage.EndChecks);
    }
}
