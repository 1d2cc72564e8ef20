using Game.Puzzle.Pieces;

namespace Tests.Game.Puzzle.Board;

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
    public void EachMoveCountsItsOwnCascade()
    {
        using TestBoard board = new("""
            - G B R
            O P Y B
            - B P R
            """);

        board.Swap(0, 0, 1, 0);
        Assert.Equal(1, board.Stage.CurrentScore.consecutiveMaxCombo);
        board.Swap(0, 2, 1, 2);
        Assert.Equal(1, board.Stage.CurrentScore.consecutiveMaxCombo);
    }

    [Fact]
    public void AColourBlockChangesPlacesWithAMissileWhereThatMatches()
    {
        using TestBoard board = new("""
            ! R B  >  . . B
            R B O  >  . B O
            R O B  >  ! O B
            """);

        board.Swap(1, 0, 0, 0);

        Assert.Equal(19, board.Stage.CurrentLimit);
        Assert.DoesNotContain('R', board.Draw());
        Assert.Contains('!', board.Draw());
    }

    [Fact]
    public void BlocksThatTheRainbowSparesForgetIt()
    {
        using TestBoard board = new("""
            R G B O P Y
            G B O P Y R
            B O @ * R G
            O P Y R G B
            P Y R G B O
            """, level => level.availableColors.AddRange(level.availableProbs.Keys), seed: 3);
        HashSet<Tile?> first = [.. board.Board.CenterLayer];

        board.Swap(2, 2, 3, 2);

        ColorBlock[] spared = [.. board.Board.CenterLayer.Where(first.Contains).OfType<ColorBlock>()];
        Assert.NotEmpty(spared);
        Assert.DoesNotContain(spared, block => block.IsExecuteMatchExplode);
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
