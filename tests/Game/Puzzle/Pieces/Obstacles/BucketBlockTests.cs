/*
 * Fills buckets by destroying red pieces, then lets a move pass in which full buckets tip over and
 * leave k in their place. CollectCount runs down from the wanted number to zero. Buckets with an
 * order take pieces in turn, those of order 0 all at once. The stage counts how often the move is
 * judged, which must happen once and after the tipping.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Resume;

namespace Tests.Game.Puzzle.Pieces.Obstacles;

/// <summary>U and V are buckets for red pieces; what they leave is k.</summary>
public class BucketBlockTests
{
    private const string PICTURE = """
        U . R R
        . . R R
        V . G B
        . . G B
        """;

    /// <summary>
    /// Both want 3 and two reds go. With order 0 each counts both and has 1 left; with orders 1 and
    /// 2 the first takes both and the second still wants 3.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "1 1")] // each takes every piece
    [InlineData(1, 2, "1 3")]
    [InlineData(2, 1, "3 1")] // the lower order first
    public void BucketsWithAnOrderShare(int first, int second, string left)
    {
        using TestBoard board = Begin(3, first, second);

        board.Board.DestroyTile(board.At(2, 0), isScore: false);
        board.Board.DestroyTile(board.At(2, 1), isScore: false);

        Assert.Equal(left, $"{Bucket(board, 0).CollectCount} {Bucket(board, 2).CollectCount}");
    }

    [Fact]
    public void WhenTheFirstIsFullTheNextGoesOn()
    {
        using TestBoard board = Begin(1, 1, 2);

        // This red fills U, which has the lower order, so V must still be waiting; the next one is
        // V's.
        board.Board.DestroyTile(board.At(2, 0), isScore: false);
        Assert.False(Bucket(board, 2).IsCompleted());
        board.Board.DestroyTile(board.At(2, 1), isScore: false);

        Assert.True(Bucket(board, 2).IsCompleted());
    }

    [Fact]
    public void FullBucketsTipOverOneAfterTheOtherBeforeTheMoveIsJudged()
    {
        using TestBoard board = Begin(1, 0, 0);
        // Order 0 on both means that this single red fills both buckets, so two are ready to tip
        // in the same move.
        board.Board.DestroyTile(board.At(2, 0), isScore: false);

        board.Pass();

        Assert.Equal('k', board.At(0, 0)!.BlockID);
        Assert.Equal('k', board.At(0, 2)!.BlockID);
        Assert.Equal(1, board.Stage.EndChecks);
    }

    /// <summary>Plants and bosses take pieces when the move is already over. Its judge must wait for the bucket all the same.</summary>
    [Fact]
    public void ABucketFilledAtTheEndOfAMoveTipsOverBeforeItIsJudged()
    {
        using TestBoard board = Begin(1, 0, 0, """
            U . R B
            . . G R
            V . G B
            . . R G
            """);
        using IDisposable boss = board.Board.GetEvent<LevelRearrangeEndEvent>()!.AddListener(
            _ => board.At(2, 0)?.Destroy(isExplosion: false, isScore: false));

        // The buckets are still empty when the pass begins. The listener takes the red piece only
        // at the end event, which makes them full after the usual time for tipping.
        board.Pass();

        Assert.Equal('k', board.At(0, 0)!.BlockID);
        Assert.Equal('k', board.At(0, 2)!.BlockID);
        Assert.Equal(1, board.Stage.EndChecks);
    }

    [Fact]
    public void AFullBucketThatWentByOtherMeansBlocksNobody()
    {
        using TestBoard board = Begin(1, 0, 0);
        board.Board.DestroyTile(board.At(2, 0), isScore: false);
        // U is full but goes before it could tip. V, full as well, must not wait for a turn that U
        // will never finish.
        Bucket(board, 0).Destroy(isExplosion: false, isScore: false);

        board.Pass();

        Assert.Equal('k', board.At(0, 2)!.BlockID);
    }

    [Fact]
    public void AFullBucketFinishesAfterARestart()
    {
        using TestBoard board = Begin(1, 0, 0);
        board.Board.DestroyTile(board.At(2, 0), isScore: false);
        LevelCache stored = new();
        // The level is stored between filling and tipping, so the loaded bucket has to know that
        // it is full and tip in the next move without another red.
        board.Board.SaveLevelCache(stored);

        board.Board.LoadLevelFromCache(stored);
        board.Pass();

        Assert.Equal('k', board.At(0, 0)!.BlockID);
    }

    /// <summary>
    /// The cast fails once a bucket has tipped, as its cell then holds a k; after that, look at the
    /// cell with At.
    /// </summary>
    private static BucketBlock Bucket(TestBoard board, int row) => (BucketBlock)board.At(0, row)!;

    private static TestBoard Begin(int wanted, int firstOrder, int secondOrder, string picture = PICTURE)
    {
        // Two by two cells put U on rows 0 and 1 and V on rows 2 and 3, which is why the tests ask
        // for rows 0 and 2.
        BlockData row = TestPiece.Obstacle with { destructCheck = 0, size = [2, 2], cloneBlockID = 'k' };
        return new TestBoard(picture,
            TestPiece.Piece<BucketBlock>('U', row) with { Record = () => Wanting(firstOrder) },
            TestPiece.Piece<BucketBlock>('V', row) with { Record = () => Wanting(secondOrder) },
            TestPiece.Piece<ObstacleBlock>('k', TestPiece.Obstacle));

        // Both buckets want the same number and differ in order alone; each call makes a record of
        // its own.
        BucketTile Wanting(int order) => new() { collectBlock = 'R', collectCount = wanted, collectOrder = order };
    }
}
