namespace Game.Tests.Puzzle.Board;

/// <summary>
/// Swaps that set off special blocks shake the board several times. They still are one move with one end.
/// </summary>
public class ComboTests
{
    [Theory]
    [InlineData("a rocket and a piece", "- G")]
    [InlineData("a bomb and a piece", "* G")]
    [InlineData("a rainbow and a piece", "@ G")]
    [InlineData("a rainbow and a bomb", "@ *")]
    [InlineData("a rainbow and a missile", "@ !")]
    [InlineData("two rainbows", "@ @")]
    [InlineData("two rockets", "- |")]
    [InlineData("a missile and a bomb", "! *")]
    public void Mix(string pair, string letters)
    {
        using TestBoard board = new($"""
            R G B O P Y
            G B O P Y R
            B O {letters} R G
            O P Y R G B
            P Y R G B O
            """, refill: true, seed: 3);

        board.Swap(2, 2, 3, 2);

        Assert.True(19 == board.Stage.CurrentLimit, pair);
        Assert.True(1 == board.Stage.EndChecks, $"{pair}: {board.Stage.EndChecks} end checks");
        Assert.Equal(1, board.Board.CurrentTurnAccumulNumber);
    }

    [Fact]
    public void WhatTheSwapCreatesOutlivesTheBlast()
    {
        using TestBoard board = new("""
            O B P Y  >  . . . .
            R * R R  >  . . . .
            G R O P  >  . B Y P
            B G Y O  >  O | P O
            """);

        board.Swap(1, 1, 1, 2);

        Assert.True(board.After == board.Draw(), board.Draw());
        Assert.Equal(1, board.Stage.EndChecks);
    }

    [Fact]
    public void ABoosterCallsBackOnceWhenAllIsStill()
    {
        using TestBoard board = new("""
            R G B
            G R O
            x G R
            """, refill: true);
        int calls = 0;

        board.Board.ExplodeGeneratedBooster([board.At(0, 2)!, board.At(1, 1)!], 0.1f, 1, false, () =>
        {
            calls++;
            Assert.False(board.Board.CurrentlyRearranging());
        });
        board.Settle();

        Assert.Equal(1, calls);
        Assert.Equal(1, board.Stage.EndChecks);
        Assert.Equal(0, board.Board.CurrentTurnAccumulNumber);
    }
}
