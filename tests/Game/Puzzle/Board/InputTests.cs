using Game.Puzzle.Board;
using Game.Puzzle.Pieces.Obstacles;

namespace Tests.Game.Puzzle.Board;

/// <summary>A finger on the board, from the press to what becomes of the move.</summary>
public sealed class InputTests : IDisposable
{
    private const int MOVES = 20;
    private const string PICTURE = """
        R G  G B
        G B  O P
        * Y] R B
        """;

    private readonly TestBoard board = new(PICTURE);

    public InputTests() => board.App.On(Phase.Frame, board.Board.HandleInput);

    [Theory]
    [InlineData("a match", 0, 0, 0, 1, 1)]
    [InlineData("no match", 2, 0, 3, 0, 0)]
    [InlineData("across a corner", 0, 0, 1, 1, 0)]
    [InlineData("through a wall", 1, 2, 2, 2, 0)]
    [InlineData("two cells away", 0, 0, 0, 2, 1)]
    [InlineData("off the board", 0, 0, -1, 0, 0)]
    public void Drag(string way, int x, int y, int toX, int toY, int moves)
    {
        Touch.Drag(At(x, y), At(toX, toY));
        board.Settle();

        Assert.True(MOVES - board.Stage.CurrentLimit == moves, $"{way}:\n{board.Draw()}");
    }

    [Fact]
    public void ATapSetsOffASpecialBlockAndNothingElse()
    {
        Touch.Tap(At(1, 1));
        board.Settle();
        Assert.Equal(MOVES, board.Stage.CurrentLimit);

        Touch.Tap(At(0, 2));
        board.Settle();
        Assert.Equal(MOVES - 1, board.Stage.CurrentLimit);
        Assert.Equal(1, board.Stage.EndChecks);
    }

    [Theory]
    [InlineData("its neighbour", 0, 1, 1, false)]
    [InlineData("a neighbour with which nothing matches", 1, 0, 0, false)]
    [InlineData("the same once more", 0, 0, 0, false)]
    [InlineData("another piece far away", 3, 2, 0, true)]
    public void AClickOnAPieceAndOneOn(string second, int x, int y, int moves, bool isChosen)
    {
        Touch.Tap(At(0, 0));
        Assert.NotNull(board.Board.Chosen);
        Touch.Tap(At(x, y));
        Assert.Equal(isChosen, board.Board.Chosen != null);
        board.Settle();

        Assert.True(MOVES - board.Stage.CurrentLimit == moves, $"{second}:\n{board.Draw()}");
    }

    [Fact]
    public void AFingerThatCameDownWhileTheBoardWasClosedDragsOnceItOpens()
    {
        using (board.Board.Hold(PBCondiType.Rearranging))
            Touch.Hold(At(0, 0));
        Touch.MoveTo(At(0, 1));
        board.Settle();
        Assert.Equal(MOVES - 1, board.Stage.CurrentLimit);

        // That was its move, though it still lies there.
        Touch.MoveTo(At(0, 0));
        Touch.MoveTo(At(1, 0));
        board.Settle();
        Assert.Equal(MOVES - 1, board.Stage.CurrentLimit);
    }

    [Fact]
    public void AFlickThatIsOutOfTheCellInTheNextFrameCounts()
    {
        Touch.Drag(At(0, 0), At(0, 2) - new Vector2(0, 0.3f), seconds: 0);
        board.Settle();

        Assert.Equal(MOVES - 1, board.Stage.CurrentLimit);
    }

    [Fact]
    public void AFingerThatCameUpWhileTheBoardWasClosedDragsNothing()
    {
        Touch.Hold(At(0, 0));
        using (board.Board.Hold(PBCondiType.Rearranging))
            Touch.Release(At(0, 0));
        Touch.MoveTo(At(0, 1));
        board.Settle();

        Assert.Equal(MOVES, board.Stage.CurrentLimit);
    }

    /// <summary>The piece in the bubble, and the one that it is to change places with, move as if nothing lay on them.</summary>
    [Theory]
    [InlineData(0, 0, 0, 1)]
    [InlineData(0, 1, 0, 0)]
    public void ABubbleLetsTheFingerThrough(int x, int y, int toX, int toY)
    {
        using TestBoard floating = new("""
            Ro G G
            G  B O
            """, TestPiece.Piece<ObstacleBlock>('o', TestPiece.Cover with { moveCheck = 1, matchCheck = 1 }));
        floating.App.On(Phase.Frame, floating.Board.HandleInput);

        Touch.Drag(At(floating, x, y), At(floating, toX, toY));
        floating.Settle();

        Assert.Equal(MOVES - 1, floating.Stage.CurrentLimit);
    }

    public void Dispose() => board.Dispose();

    /// <summary>The middle of a cell, inside the level or beside it.</summary>
    private Vector2 At(int x, int y) => At(board, x, y);

    private static Vector2 At(TestBoard board, int x, int y)
    {
        Vector2 first = board.Board.GetTilePos(0, 0)!.Value;
        float size = board.Board.GetTileSize();
        return first + new Vector2(x, -y) * size;
    }
}
