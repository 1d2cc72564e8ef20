using Game.Puzzle.Pieces;

namespace Tests.Game.Puzzle.Board;

/// <summary>The piece at the top left changes places with the one below it.</summary>
public class MatchResolutionTests
{
    private const int MOVES = 20;

    [Theory]
    [InlineData("three burst", """
        R G G  >  . . .
        G B O  >  R B O
        """)]
    [InlineData("four leave a rocket where the player moved", """
        R G G G  >  | . . .
        G B O P  >  R B O P
        """)]
    [InlineData("five leave a rainbow", """
        R G G G G  >  @ . . . .
        G B O P Y  >  R B O P Y
        """)]
    [InlineData("a square leaves a missile", """
        R G B  >  . . .
        G R O  >  G B O
        R R P  >  ! G P
        """)]
    [InlineData("a wall keeps them apart", """
        R_ G G  >  R_ G G
        G  B O  >  G  B O
        """)]
    [InlineData("no match, no move", """
        R G B  >  R G B
        G B O  >  G B O
        """)]
    public void Swap(string rule, string picture)
    {
        using TestBoard board = new(picture);

        board.Swap(0, 0, 0, 1);

        Assert.True(board.After == board.Draw(), $"{rule}:\n{board.Draw()}");
        Assert.Equal(MOVES - board.Stage.CurrentLimit, board.Stage.EndChecks);
    }

    /// <summary>Pieces are used again. One that burst on its way to the rocket may be back at once, as another.</summary>
    [Fact]
    public void ANewPieceStaysAlthoughItsFormerSelfWasToMerge()
    {
        using TestBoard board = new("""
            R G G G
            G B O P
            """);
        board.Board.GetTilePools()!.AddPool(1, nameof(ColorBlock));
        Tile merging = AddGreen();
        board.Board.MoveOnto(board.At(0, 0)!, board.At(0, 1)!);
        board.App.StepUntil(board.Board.CurrentlyMatching);
        merging.Destroy(isExplosion: false, isScore: false);
        Assert.Same(merging, AddGreen());

        board.Settle();

        Assert.Equal("| . G .\nR B O P", board.Draw());

        Tile AddGreen() => board.Board.CreateTileFromIndex(2, 0, 'G', group: 0, usePool: true, playSpawn: false)!;
    }
}
