/*
 * Lets the board play itself for many moves and checks after them that it has come to rest in good
 * order. Begin builds a board from the picture and a seed, Play makes one move, and Settle runs
 * the app until input is open again. Play relies on Settle: a move may only begin on a board at
 * rest.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Tests.Game.Puzzle.Board;

/// <summary>A tireless player finds the holds that are never let go, and the matches that never end.</summary>
public class AutomaticPlayTests
{
    private const string PICTURE = """
        R G B O P Y R G
        G B O P Y R G B
        R G B O P Y R G
        G B # P Y # G B
        R G B O P Y R G
        G B O P Y R G B
        O P Y R G B O P
        P Y R G B O P Y
        """;

    [Fact]
    public void AThousandMovesLeaveNothingBehind()
    {
        using TestBoard board = Begin(seed: 7);
        for (int move = 1; move <= 1000; move++)
        {
            Play(board);
            // The end of the stage is checked once for a move, however long its cascade, and the
            // turn counter rises by one; a difference shows a move counted twice or not at all.
            Assert.Equal(move, board.Stage.EndChecks);
            Assert.Equal(move, board.Board.CurrentTurnAccumulNumber);
            EveryPieceStandsInItsCell(board);
        }
    }

    private static void EveryPieceStandsInItsCell(TestBoard board)
    {
        Level level = board.Board.CurrentLevel;
        for (int cell = 0; cell < level.GetTileCount(); cell++)
        {
            // Cells are numbered row by row: at a width of 8, cell 11 is x = 3, y = 1.
            int x = cell % level.width, y = cell / level.width;
            if (level.IsHole(x, y))
                continue;
            Tile tile = board.At(x, y).GetAvailableTile()!;
            Assert.Equal((x, y), (tile.mX, tile.mY));
            // Where a piece believes it stands and where it is drawn are kept apart, so both are
            // compared, the drawing with a small tolerance for rounding.
            Assert.True(
                Vector2.Distance(tile.Node.WorldPosition, board.Board.GetTilePos(x, y)!.Value) < 0.001f,
                $"The piece of {x}, {y} is drawn elsewhere");
        }
    }

    [Fact]
    public void SameSeedSameGame()
    {
        Assert.Equal(Game(3), Game(3));
        // Without this the line above would also hold for a game that ignores its seed.
        Assert.NotEqual(Game(3), Game(4));
    }

    private static string Game(ulong seed)
    {
        using TestBoard board = Begin(seed);
        for (int move = 0; move < 50; move++)
            Play(board);
        return board.Draw();
    }

    private static TestBoard Begin(ulong seed)
    {
        // The caller owns the board and disposes of it.
        TestBoard board = new(PICTURE, refill: true, seed);
        // A stuck board may be redrawn in these.
        board.Board.CurrentLevel.availableColors.AddRange(board.Board.CurrentLevel.availableProbs.Keys);
        return board;
    }

    private static void Play(TestBoard board)
    {
        // When no move is left, the board is first redrawn and brought to rest, or SimulatorInput
        // would have nothing to play.
        if (!board.Board.CurrentSuggest.IsPossibleRandomMatch(true))
        {
            board.Board.OnStartRegenLevel(board.Board.OnEndRegenLevel, isBooster: false, 0);
            Settle(board);
        }
        board.Board.SimulatorInput();
        Settle(board);
    }

    /// <summary>Skips the frames in which nothing happens.</summary>
    private static void Settle(TestBoard board)
    {
        // Gives up after 5000 steps, or earlier when StepToNext finds nothing more to come while
        // input is still closed, and shows the board as it hangs.
        for (int i = 0; board.Board.IsLevelRegening() || !board.Board.CurrentlyHandleInput(); i++)
        {
            Assert.True(i < 5000 && board.App.StepToNext(), $"The board doesn't come to rest:\n{board.Draw()}");
            Assert.Empty(board.Errors);
        }
    }
}
