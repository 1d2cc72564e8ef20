using Game.Puzzle.Boosters;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;

namespace Tests.Game.Puzzle.Boosters;

/// <summary>What skills and items do to a board without refill.</summary>
public class BoosterTests
{
    private const string PICTURE = """
        R G B x
        G B Y x
        P O P x
        """;

    [Theory]
    [InlineData(0, 3, """
        . . . x
        . B Y x
        P O P x
        """)] // a square round a corner ends with the board; then a piece slides in
    [InlineData(5, 1, """
        . . . x
        R G B .
        P O P x
        """)] // a whole row
    public void ABombClearsItsSurroundings(int cell, int range, string after)
    {
        using var board = new TestBoard(PICTURE);
        BombBooster bomb = new();
        bool isDone = false;

        bomb.SetResolveData(board.Board, [cell], range, effectIndex: 0);
        Assert.All(bomb.mExplosionTiles, tile => Assert.True(tile.HasFlag(TileFlags.ExplodeLocked)));
        bomb.Resolve(board.Board, 1, () => isDone = true);
        board.Settle();

        Assert.True(isDone);
        Assert.Equal(Plain(after), Plain(board.Draw()));
    }

    [Fact]
    public void ABombLetsGoOfAPieceThatFellBelowACover()
    {
        using var board = new TestBoard("""
            R B
            o x
            """, TestPiece.Piece<ObstacleBlock>('o', TestPiece.Cover with { moveCheck = 1, matchCheck = 1 }));
        BombBooster bomb = new();
        bomb.SetResolveData(board.Board, [0], 4, effectIndex: 0);
        board.Board.StartApplyGravityWaitAsync();

        bomb.Resolve(board.Board, 1, null);
        board.Settle();

        Tile piece = board.At(0, 1)!;
        Assert.Equal('R', piece.BlockID);
        Assert.False(piece.HasFlag(TileFlags.ExplodeLocked));
    }

    [Fact]
    public void NothingTakesThePlaceOfWhatTheStageNeeds()
    {
        using var board = new TestBoard("R b", TestPiece.Piece<GoalCollectBlock>('b', TestPiece.Obstacle with { moveCheck = 1 }));

        Assert.NotNull(board.Board.CreateTileFromIndex(0, 0, '*'));
        Assert.Null(board.Board.CreateTileFromIndex(1, 0, '*'));
        Assert.Equal("* b", board.Draw());
    }

    [Theory]
    [InlineData(new[] { 0, 1, 2 }, 2, 3, 0)] // given cells are all hit
    [InlineData(new[] { 0 }, 3, 1, 2)] // then obstacles
    [InlineData(new int[0], 5, 0, 3, 2)] // then colours
    public void ADartFindsItsTargets(int[] cells, int count, int given, int obstacles, int colours = 0)
    {
        using var board = new TestBoard(PICTURE);
        DartBooster dart = new();

        dart.SetResolveData(board.Board, [.. cells], ['x'], [BlockColor.Purple], count, effectIndex: 0);

        Assert.Equal(given + obstacles + colours, dart.mExplosionTiles.Count);
        Assert.Equal(obstacles, dart.mExplosionTiles.Count(tile => tile.BlockID == 'x'));
        Assert.Equal(colours, dart.mExplosionTiles.Count(tile => tile.BlockID == 'P'));
    }

    [Fact]
    public void ReplacingTakesWhatThereIs()
    {
        using var board = new TestBoard(PICTURE);
        ReplaceBooster replace = new();
        bool isDone = false;

        replace.SetResolveData(board.Board, new ReplaceData([], 5, [1], ['P'], ['@']), effectIndex: 0);
        replace.Resolve(board.Board, () => isDone = true);
        board.Settle();

        Assert.True(isDone);
        Assert.Equal(3, board.Draw().Count(letter => letter == '@'));
        Assert.Equal('@', board.At(1, 0)!.BlockID);
    }

    [Fact]
    public void AShieldAddsHits()
    {
        using var board = new TestBoard(PICTURE);
        ShieldBooster shield = new();

        shield.SetResolveData(board.Board, [0], ['x'], tilesCount: 2);
        shield.Resolve(2, effectIndex: 0, null);

        Assert.Equal(2, board.At(0, 0)!.CurrentShield);
        Assert.Equal(2, Enumerable.Range(0, 3).Sum(y => board.At(3, y)!.CurrentShield));
    }

    [Fact]
    public void NothingToDoIsDoneAtOnce()
    {
        using var board = new TestBoard(PICTURE);
        int done = 0;

        new BombBooster().Resolve(board.Board, 1, () => done++);
        new DartBooster().Resolve(board.Board, 1, () => done++);
        new ReplaceBooster().Resolve(board.Board, () => done++);
        new RegenBooster().Resolve(null, 0, () => done++);
        new ReplaceBoosterEvent().Resolve(board.Board, () => done++);

        Assert.Equal(5, done);
    }

    private static string Plain(string drawn) =>
        string.Join('\n', drawn.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries));
}
