/*
 * Follows obstacles whose step, colour or surroundings change: a lock, honey, a flower pot, a vine
 * and a paint pot. Moves are let by with Pass and hits are given directly with ExplodeDamage, so
 * the two causes can be told apart. Several tests write the steps as a line of text, the state at
 * the start first. The last one checks that a destroyed piece stops listening to the board's
 * events.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;

namespace Tests.Game.Puzzle.Pieces.Obstacles;

/// <summary>Obstacles that change from move to move or from hit to hit.</summary>
public class ChangingObstacleTests
{
    /// <summary>
    /// The first number is the state before any move. With two steps a start of 3 wraps round to 1,
    /// while 0 is kept until the first move takes it to 1.
    /// </summary>
    [Theory]
    [InlineData(1, "1 2 1 2")]
    [InlineData(2, "2 1 2 1")]
    [InlineData(3, "1 2 1 2")]
    [InlineData(0, "0 1 2 1")]
    public void ALockTurnsWithEveryMove(int start, string steps)
    {
        using var board = new TestBoard("RL G", Lock(start));

        Assert.Equal(steps, Follow(board, board.Find<LockTransformBlock>(), 3));
    }

    [Fact]
    public void OnlyAnOpenLockLetsItsPieceMatchAndBeAimedAt()
    {
        // Step 1 is shut and step 2 is open, so a single pass turns the lock from one to the
        // other.
        using var board = new TestBoard("RL G", Lock(1));

        Assert.False(board.At(0, 0)!.IsMatchable());
        // A shut lock gives a booster nothing to aim at in this cell, neither the piece nor its
        // cover; when open it gives the piece.
        Assert.Null(board.Board.GetTopLayerTileForBooster(0, 0));
        board.Pass();

        Assert.True(board.At(0, 0)!.IsMatchable());
        Assert.Equal(board.At(0, 0), board.Board.GetTopLayerTileForBooster(0, 0));
    }

    /// <summary>
    /// Untouched honey goes back one step with every second move and stops at 1. In the second row
    /// the hit after move 1 spoils the healing at move 2, so the first step back comes at move 4.
    /// </summary>
    [Theory]
    [InlineData("", "3 3 2 2 1 1 1")]
    [InlineData("1", "3 3 3 3 2 2 1")] // hit after the first move: the interval's end heals nothing
    public void HoneyHealsUnlessItIsHit(string hitAfter, string steps)
    {
        using var board = new TestBoard("H",
            TestPiece.Piece<RecoveryStepBlock>('H', TestPiece.Obstacle with { transitionStep = 4, intervalTurn = 2 }));
        var honey = board.Find<RecoveryStepBlock>();
        honey.ExplodeDamage(2, isBooster: false);
        // These two moves finish the interval of the hit above without healing, so the course
        // below begins on a fresh one.
        board.Pass(2);
        Assert.Equal(3, honey.CurrentTransStep);

        List<int> course = [3];
        for (int move = 1; move <= 6; move++)
        {
            board.Pass();
            if (hitAfter == $"{move}")
            {
                // The extra shield makes up for the hit of 1, so the step stays at 3 and only the
                // healing is put off.
                honey.AddShield(1);
                honey.ExplodeDamage(1, isBooster: false);
            }
            course.Add(honey.CurrentTransStep);
        }

        Assert.Equal(steps, string.Join(' ', course));
    }

    /// <summary>
    /// A pot with n steps fires at every hit number n-1: every second hit for 3, every third for 4.
    /// With a single step it is always grown and fires each time.
    /// </summary>
    [Theory]
    [InlineData(3, ". F . F")]
    [InlineData(4, ". . F .")]
    [InlineData(1, "F F F F")]
    public void AFlowerPotFiresWhenItIsGrown(int steps, string expected)
    {
        using var board = new TestBoard("F",
            TestPiece.Piece<GeneratorBlock>('F', TestPiece.Obstacle with { transitionStep = steps }));
        var pot = board.Find<GeneratorBlock>();
        int fired = 0;
        board.Board.GetEvent<GeneratorSpawn>()!.AddListener(_ => fired++);

        string course = string.Join(' ', Enumerable.Range(0, 4).Select(_ =>
        {
            int before = fired;
            // The pot is never used up by a hit, so the answer stays false even when it fires.
            Assert.False(pot.ExplodeDamage(1, isBooster: false));
            return fired > before ? "F" : ".";
        }));
        Assert.Equal(expected, course);

        // After Terminate even a hit of 9 brings no further shot, and the total must equal the F
        // signs counted before.
        pot.Terminate();
        pot.ExplodeDamage(9, isBooster: false);
        Assert.Equal(expected.Count(sign => sign == 'F'), fired);
    }

    [Fact]
    public void AVineSpreadsOnlyWhereItMay()
    {
        using var board = new TestBoard("""
            R  R . x
            Gc v B R
            R  . R R
            """,
            TestPiece.Piece<ProliferationBlock>('v', TestPiece.Obstacle with { type = BlockType.Obstacle }),
            TestPiece.Piece<ColorBlock>('R', Plain(BlockColor.Red)), TestPiece.Piece<ColorBlock>('B', Plain(BlockColor.Blue)));
        // Red is the one colour the level uses, which rules out the blue piece to the right of the
        // vine.
        board.Board.CurrentLevel.availableColors.Add(BlockColor.Red);
        Dictionary<BlockType, List<int>> candidates = [];

        Assert.True(board.Find<ProliferationBlock>().ProliferationNeighborTiles(candidates));

        // Left a cover forbids it, right stands a colour that the level doesn't use.
        Assert.Equal([1], candidates[BlockType.Normal]);
        // Cells are numbered row by row, four to a row, and the vine stands on 5. Above it 1 holds
        // a red piece, below it 9 is empty; 4 and 6 are refused.
        Assert.Equal([9], candidates[BlockType.Empty]);
        Assert.Equal(2, candidates.Count);
    }

    [Fact]
    public void APaintPotTakesTheFirstColourAndThenAnswersToNoOther()
    {
        // Three pieces 1, 2 and 3 share the baseID of the first and differ in the colour they
        // answer to: any, red or blue. The board begins with the one for any colour, and the other
        // two give it something to become.
        TestPiece[] pots = [.. new[] { BlockColor.Random, BlockColor.Red, BlockColor.Blue }.Select((color, i) =>
            TestPiece.Piece<ManualColorTransformBlock>((char)('1' + i), TestPiece.Obstacle with
                { sub = BlockSubType.ManualColorTransform, nearExplodeMatch = color, baseID = '1', transitionStep = 2 }))];
        using var board = new TestBoard("1 .", pots);
        board.Board.CurrentLevel.availableColors.AddRange([BlockColor.Red, BlockColor.Blue]);
        var pot = board.Find<ManualColorTransformBlock>();

        Assert.False(pot.IsGeneralExplode());
        Assert.False(pot.IsMatchExplode(BlockColor.Green));
        // The first hit colours the pot and doesn't remove it, hence false.
        Assert.True(Match(BlockColor.Red) == false && pot.NearMatchColor == BlockColor.Red);
        Assert.False(pot.IsMatchExplode(BlockColor.Red)); // the same match touches it again
        // A pass ends the move. Before it red is refused as a second touch of the same match;
        // after it red is accepted again and, with two steps, finishes the pot.
        board.Pass();
        Assert.False(pot.IsMatchExplode(BlockColor.Blue));
        Assert.True(pot.IsGeneralExplode());
        Assert.True(Match(BlockColor.Red));

        // The hit falls only if the pot accepts the colour, so false may mean refused or hit but
        // still standing; the colour check beside the first call tells these apart.
        bool Match(BlockColor color) => pot.IsMatchExplode(color) && pot.ExplodeDamage(1, isBooster: false);
    }

    [Fact]
    public void WhatHasLeftTheBoardActsNoMore()
    {
        using var board = new TestBoard("RL G", Lock(1));
        LevelRearrangePostEvent raised = board.Board.GetEvent<LevelRearrangePostEvent>()!;
        // The count is taken with the lock in place, as other listeners may be there too; exactly
        // one must go with it.
        int listeners = raised.ListenerCount;

        board.Find<LockTransformBlock>().Destroy(isExplosion: false, isScore: false);

        Assert.Equal(listeners - 1, raised.ListenerCount);
    }

    /// <summary>
    /// Gives one number more than there are moves, because the state before the first is included.
    /// </summary>
    private static string Follow(TestBoard board, ObstacleBlock piece, int moves)
    {
        List<int> steps = [piece.CurrentTransStep];
        for (int i = 0; i < moves; i++)
        {
            board.Pass();
            steps.Add(piece.CurrentTransStep);
        }
        return string.Join(' ', steps);
    }

    private static BlockData Plain(BlockColor color) =>
        TestPiece.Obstacle with { type = BlockType.Normal, color = color, moveCheck = 1, matchCheck = 1, proliferationCheck = 1 };

    /// <summary>
    /// The start step comes from the level's record, not from the block's row, so each case can
    /// begin differently with the same two-step lock.
    /// </summary>
    private static TestPiece Lock(int start) => TestPiece.Piece<LockTransformBlock>('L', TestPiece.Cover with
    {
        sub = BlockSubType.LockTransform,
        destructCheck = 0,
        moveCheck = 1,
        matchCheck = 1,
        transitionStep = 2,
        transitionAnimStep = [1, 2],
    }) with
    { Record = () => new LockTransformTile { startStep = start } };
}
