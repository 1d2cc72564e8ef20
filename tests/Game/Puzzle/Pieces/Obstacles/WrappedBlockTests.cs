using Game.Puzzle.Pieces.Obstacles;

namespace Tests.Game.Puzzle.Pieces.Obstacles;

/// <summary>Left: before; right: after. W is a gift box, k a copy.</summary>
public class WrappedBlockTests
{
    [Theory]
    [InlineData("""
        R W G  >  k . k
        # . #  >  # . #
        """)] // colour blocks go first
    [InlineData("""
        # W R  >  # . k
        . # #  >  k # #
        """)] // empty cells make up the rest
    [InlineData("""
        # W R  >  # . k
        """)] // a full board gets fewer
    [InlineData("""
        Rc W G  >  Rc . k
        .  # #  >  k  # #
        """)] // covered blocks stay
    public void LeavesCopies(string picture)
    {
        using var board = new TestBoard(picture,
            TestPiece.Piece<WrappedBlock>('W', TestPiece.Obstacle with { cloneBlockID = 'k', cloneBlockCount = 2 }),
            TestPiece.Piece<ObstacleBlock>('k', TestPiece.Obstacle));
        board.Board.CurrentLevel.availableColors.AddRange([BlockColor.Red, BlockColor.Green]);

        board.Find<WrappedBlock>().Destroy(isExplosion: true, isScore: true);

        Assert.Equal(board.After, board.Draw());
    }
}
