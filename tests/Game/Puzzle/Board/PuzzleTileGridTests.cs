using Game.Puzzle.Board;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Resume;

namespace Tests.Game.Puzzle.Board;

public class PuzzleTileGridTests
{
    private const string PICTURE = """
        R  Gc B] #
        x  Yf .  O
        P_ G  @  -
        """;

    [Fact]
    public void AStoredBoardComesBackAsItWas()
    {
        using TestBoard test = new(PICTURE);
        test.At(0, 0)!.AddShield(2);
        LevelCache record = new();
        string before = test.Draw();
        Assert.True(test.Board.SaveLevelCache(record));

        test.At(1, 1)!.Destroy(isExplosion: false, isScore: false);
        test.Board.LoadLevelFromCache(record);

        Assert.Equal(before, test.Draw());
        Assert.Equal(2, test.At(0, 0)!.CurrentShield);
    }

    [Fact]
    public void ALevelStartsOverAsDrawn()
    {
        using TestBoard test = new(PICTURE);
        string before = test.Draw();
        test.Find<ObstacleBlock>().Destroy(isExplosion: true, isScore: true);

        test.Board.CloseLevel();
        Assert.All(test.Board.CenterLayer, Assert.Null);
        test.Board.LoadLevel(test.Board.CurrentLevel.id);

        Assert.Equal(before, test.Draw());
    }

    /// <summary>A window may be pulled into another shape while pieces fall, or while one goes back that matches nothing.</summary>
    [Theory]
    [InlineData(0, 1, 1, 1)]
    [InlineData(0, 0, 1, 0)]
    public void PiecesFindTheirCellsOnABoardThatGrows(int x, int y, int toX, int toY)
    {
        using TestBoard test = new("""
            P G O Y
            R G R R
            B O B Y
            """, refill: true);

        test.Board.MoveOnto(test.At(x, y)!, test.At(toX, toY)!);
        for (int i = 0; i < 60; i++)
        {
            test.Board.Node.Scale *= 1.01f;
            test.App.Step();
        }
        test.Settle();

        Assert.All(test.Board.CenterLayer, tile =>
            Assert.Equal(0, Vector2.Distance(test.Board.GetTilePos(tile!.mX, tile.mY)!.Value, tile.Node.WorldPosition), 0.001f));
    }

    [Fact]
    public void ACellIsFoundWhereTheBoardHasMoved()
    {
        using TestBoard test = new("R G\nB Y");
        Vector2 before = test.Board.CurrentPuzzleGrid.GetPositionFromLevelCoordinate(1, 0)!.Value;
        Vector2 way = new(3, -2);

        test.Board.Node.WorldPosition += way;

        Assert.Equal(0, Vector2.Distance(before + way, test.Board.CurrentPuzzleGrid.GetPositionFromLevelCoordinate(1, 0)!.Value), 0.001f);
    }

    [Theory]
    [InlineData(BlockAnchor.Right, 0, 0, true)]
    [InlineData(BlockAnchor.Left, 1, 0, true)]
    [InlineData(BlockAnchor.Left, 0, 0, false)]
    [InlineData(BlockAnchor.Bottom, 0, 0, true)]
    [InlineData(BlockAnchor.Top, 0, 1, true)]
    [InlineData(BlockAnchor.BottomRight, 0, 0, true)]
    [InlineData(BlockAnchor.BottomLeft, 0, 0, false)]
    public void WallsStandBetweenCells(BlockAnchor side, int x, int y, bool expected)
    {
        using TestBoard test = new("""
            R_] G
            B   Y
            """);

        Assert.Equal(expected, test.Board.IsWallTile(side, x, y));
    }

    /// <summary>Only colours that complete no line or square with what stands to the left and above may come.</summary>
    [Theory]
    [InlineData("R R .", 2, 0)]
    [InlineData("R .\nR .\n. .", 0, 2)]
    [InlineData("R R\nR .", 1, 1)]
    public void RandomColoursMakeNoMatch(string picture, int x, int y)
    {
        using TestBoard test = new(picture);
        test.Board.CurrentLevel.availableColors.AddRange([BlockColor.Red, BlockColor.Green]);

        for (int i = 0; i < 20; i++)
        {
            Tile tile = test.Board.CurrentPuzzleGrid.CreateRandomColorTile(x, y, 0, 0, usePool: false, eligible: true)!;
            Assert.Equal(BlockColor.Green, tile.GetBlockColor());
        }
    }
}
