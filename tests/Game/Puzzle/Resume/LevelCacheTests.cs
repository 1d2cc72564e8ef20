/*
 * Checks that a board written to a LevelCache and loaded into the same PuzzleBoard is the same
 * again, both at rest and with pieces that still have to fall.
 */
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Resume;

namespace Tests.Game.Puzzle.Resume;

public class LevelCacheTests
{
    [Fact]
    public void ABoardComesBackAsItWasLeft()
    {
        TestPiece[] pieces = [TestPiece.Piece<ObstacleBlock>('S', TestPiece.Obstacle with { transitionStep = 3 })];
        const string PICTURE = """
            R]  S  # @
            Gc  Bf ! -
            """;
        using var board = new TestBoard(PICTURE, pieces);
        board.Find<ObstacleBlock>().ExplodeDamage(1, isBooster: false);
        // The shield doesn't show in the drawing, nor does the step that the hit raised from 1 to
        // 2, so both are compared separately below.
        board.At(0, 0)!.AddShield(2);
        string left = board.Draw();
        LevelCache cache = new();

        Assert.True(board.Board.SaveLevelCache(cache));
        board.Board.LoadLevelFromCache(cache);

        Assert.Equal(left, board.Draw());
        Assert.Equal(2, board.Find<ObstacleBlock>().CurrentTransStep);
        Assert.Equal(2, board.At(0, 0)!.CurrentShield);
        Assert.Empty(board.Errors);
    }

    [Fact]
    public void ABoardThatWasLeftInMidFallComesToRest()
    {
        using var board = new TestBoard("""
            R G  >  . .
            . .  >  R G
            """);
        LevelCache cache = new();
        // No frame has run yet, so the record has R and G in the top row with empty cells below.
        board.Board.SaveLevelCache(cache);

        board.Board.LoadLevelFromCache(cache);
        board.Board.OnStartGame();
        board.Settle();

        Assert.Equal(board.After, board.Draw());
        Assert.Equal(0, board.Board.CurrentTurnAccumulNumber);
    }
}
