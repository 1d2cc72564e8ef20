/*
 * Lets a climber rise through the free middle column of a board four rows high, its rope filling
 * the cells above it. Play raises the end event of a move directly and drives the climbing; Move
 * sets off a real blast and settles the board, which the waves of new climbers need. The tests
 * cover the climb up to defeat, blocked input, removal, the pause before the next climber, and
 * storing and loading.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Resume;

namespace Tests.Game.Puzzle.Pieces.Obstacles;

/// <summary>A climber C comes up the middle column on its rope t and climbs a row with every other move.</summary>
public class ClimbHeadBlockTests
{
    private const string PICTURE = """
        x . x
        x . x
        x . x
        x . x
        """;

    /// <summary>
    /// Column reads from the top down, so the climber begins in the last row under three pieces of
    /// rope. It rises at moves 2, 4 and 6 and loses one piece each time; C alone means that it
    /// stands in the top row, and the stage is lost.
    /// </summary>
    [Theory]
    [InlineData(1, "tttC")]
    [InlineData(2, "ttC")]
    [InlineData(4, "tC")]
    [InlineData(6, "C")]
    public void ClimbsWithTheMoves(int moves, string column)
    {
        using TestBoard test = Board(PICTURE);

        Play(test, moves);

        Assert.Equal(column, Column(test));
        Assert.Equal(column == "C", test.Stage.IsLost);
    }

    [Fact]
    public void NobodyMovesWhileItClimbs()
    {
        using TestBoard test = Board(PICTURE);
        Play(test, 1);

        test.Board.GetEvent<LevelRearrangeEndEvent>()!.Invoke(true);
        test.App.Step(10);
        // Ten steps are too few for the climb to end, so the board must still refuse input here.
        Assert.False(test.Board.CurrentlyHandleInput());
        test.Settle();
    }

    [Fact]
    public void ItsStepBringsNoSecondPraise()
    {
        using TestBoard test = Board("""
            x . x R x
            x . x R x
            x . x B R
            x . x x x
            """);
        // One move goes first so that the swap is the second and falls together with a climb.
        Play(test, 1);

        // Red comes to 3,2 and closes a column of three. The climb follows in the same move but
        // must not be praised as another match.
        test.Swap(4, 2, 3, 2);

        Assert.Equal("ttC", Column(test));
        Assert.Equal(1, test.Stage.Praises);
    }

    /// <summary>
    /// Row 3 is the climber itself, row 1 the middle of its rope.
    /// </summary>
    [Theory]
    [InlineData(3)]
    [InlineData(1)]
    public void AHitOnClimberOrRopeTakesBoth(int row)
    {
        using TestBoard test = Board(PICTURE);

        test.Board.ExplodeTile(isHandleMatches: false, test.At(1, row, TileLayer.Upper));

        Assert.Equal("", Column(test));
    }

    [Fact]
    public void TheNextOneComesAfterAPause()
    {
        using TestBoard test = Board(PICTURE);
        // The spawner waits two moves, so the column stays empty after the first and is full again
        // after the second.
        test.Find<ClimbHeadBlock>().Destroy(isExplosion: true, isScore: false);

        // Waves count the moves that the board has settled.
        Move(test);
        Assert.Equal("", Column(test));
        Move(test);
        Assert.Equal("tttC", Column(test));
    }

    [Fact]
    public void AStoredClimberHasItsRopeAgain()
    {
        using TestBoard test = Board(PICTURE);
        // Two moves bring the climber to row 2. Two more after loading must bring it to row 1, so
        // its rope is back and its interval runs on as before.
        Play(test, 2);
        LevelCache stored = new();
        test.Board.SaveLevelCache(stored);

        test.Board.LoadLevelFromCache(stored);
        Assert.Equal("ttC", Column(test));
        Play(test, 2);
        Assert.Equal("tC", Column(test));
    }

    [Fact]
    public void NobodyComesBecauseAWonStageWasStored()
    {
        using TestBoard test = Board(PICTURE);
        test.Find<ClimbHeadBlock>().Destroy(isExplosion: true, isScore: false);
        // While the stage is ended the two moves that would normally bring the next climber pass
        // without one. Loading must not make up for it, even though the stage no longer counts as
        // ended by then.
        test.Stage.IsEnded = true;
        Move(test);
        Move(test);
        LevelCache stored = new();
        test.Board.SaveLevelCache(stored);

        // How the stage stands is known only after its board.
        test.Stage.IsEnded = false;
        test.Board.LoadLevelFromCache(stored);
        Assert.Equal("", Column(test));
    }

    /// <summary>
    /// Empty cells leave no sign, so the text tells the number and order of pieces and not their
    /// rows.
    /// </summary>
    private static string Column(TestBoard test) => string.Concat(Enumerable.Range(0, test.Board.CurrentLevel.height)
        .Select(y => test.At(1, y, TileLayer.Upper).GetAvailableTile()).OfType<Tile>().Select(tile => (char)tile.BlockID));

    private static void Play(TestBoard test, int moves)
    {
        for (int i = 0; i < moves; i++)
        {
            // The event alone counts as a move for the climber; no piece is swapped or destroyed.
            test.Board.GetEvent<LevelRearrangeEndEvent>()!.Invoke(true);
            test.App.Step(60);
        }
    }

    /// <summary>A tap on a bomb that hits nothing else.</summary>
    private static void Move(TestBoard test)
    {
        Tile bomb = test.Board.CreateTileFromIndex(0, 0, '!')!;
        test.Board.ExplodeGeneratedTiles([bomb], 0);
        test.Settle();
        test.App.Step(150);
    }

    private static TestBoard Board(string picture)
    {
        TestBoard test = new(picture, level =>
        {
            // Cell 1 is the top of the middle column, since cells are numbered along the rows.
            level.spawnerGroups[1] = [1];
            // With isStarted the first climber is there from the beginning, and the turn count
            // holds for those after it.
            level.spawners.Add(new ClimbLevelSpawner { groupID = 1, blockID = 'C', isStarted = true, spawnTurnCount = 2 });
        }, 1,
            TestPiece.Piece<ClimbHeadBlock>('C', TestPiece.Cover with { sub = BlockSubType.ClimbHead, refID = 't', intervalTurn = 2 }),
            TestPiece.Piece<ClimbTailBlock>('t', TestPiece.Cover with { sub = BlockSubType.ClimbTail, moveCheck = 1, matchCheck = 1 }));
        // The climber takes its time to come up.
        test.App.Step(150);
        return test;
    }
}
