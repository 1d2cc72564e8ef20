using Game.Puzzle.Pieces.Obstacles;

namespace Tests.Game.Puzzle.Board;

/// <summary>The piece marked x bursts; then everything falls as far as it can.</summary>
public class FallingTests
{
    [Theory]
    [InlineData("straight down", """
        R > .
        G > R
        x > G
        B > B
        """)]
    [InlineData("what is held stays and carries", """
        R  G > R  .
        Gc x > Gc G
        """)]
    [InlineData("slanting round a hole", """
        R # > . #
        # x > # R
        """)]
    [InlineData("straight goes before slanting", """
        R Y > R .
        # G > # Y
        B x > B G
        """)]
    [InlineData("not through a wall below", """
        R  Y > R .
        G_ B > G_ Y
        x  P > B P
        """)]
    public void Fall(string rule, string picture)
    {
        using TestBoard board = new(picture);

        board.Board.ExplodeGeneratedTiles([board.Find<ObstacleBlock>()], 0);
        board.Settle();

        Assert.True(board.After == board.Draw(), $"{rule}:\n{board.Draw()}");
    }
}
