/*
 * Checks how an obstacle wears down, how it is used again and how a group of them goes together.
 * The first two tests call the piece directly and read its state at once, while the group test
 * sends hits through the board and has to let it settle before drawing.
 */
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;

namespace Tests.Game.Puzzle.Pieces.Obstacles;

public class ObstacleBlockTests
{
    /// <summary>What each hit leaves: shield and step, or x when it destroys the piece.</summary>
    [Theory]
    [InlineData(3, 1, "1 1 1 1", "0/1 0/2 0/3 x")]
    [InlineData(1, 2, "1 1 1", "1/1 0/1 x")]
    [InlineData(1, 2, "3", "x")]
    [InlineData(3, 0, "2 1", "0/3 x")]
    [InlineData(3, 2, "0", "1/1")]
    public void TakesShieldThenStepsThenGoes(int steps, int shield, string hits, string expected)
    {
        using var board = new TestBoard("S", TestPiece.Piece<ObstacleBlock>('S', TestPiece.Obstacle with { transitionStep = steps }));
        var piece = board.Find<ObstacleBlock>();
        piece.AddShield(shield);

        // Join pulls the hits one by one, so each state is read right after its own hit. With 3
        // steps and no shield, "2 1" goes from step 1 to 3, and the next hit returns true.
        string course = string.Join(' ', hits.Split(' ').Select(hit =>
            piece.ExplodeDamage(int.Parse(hit), isBooster: false) ? "x" : $"{piece.CurrentShield}/{piece.CurrentTransStep}"));

        Assert.Equal(expected, course);
    }

    [Fact]
    public void AReusedPieceStartsAfresh()
    {
        using var board = new TestBoard("S .", TestPiece.Piece<ObstacleBlock>('S', TestPiece.Obstacle with { transitionStep = 3 }));
        var piece = board.Find<ObstacleBlock>();
        piece.ExplodeDamage(2, isBooster: false);
        piece.ExplodeLocked();
        piece.Destroy(isExplosion: true, isScore: false);

        // The node is made active and Create called on the same object, now for cell 1, 0. The
        // step was 3 before, so anything but 1 would be left over from its first use.
        piece.Node.Active = true;
        piece.Create(board.Board, 1, 0, 'S', group: 0, shield: 0);

        Assert.Equal(1, piece.CurrentTransStep);
        Assert.Equal(TileFlags.Spawned | TileFlags.Visible | TileFlags.Destructable, piece.mFlags);
    }

    /// <summary>Its members wait for each other, however often one is hit.</summary>
    [Fact]
    public void AGroupGoesAsAWhole()
    {
        using var board = new TestBoard("x R x G x");
        List<Tile> group = [.. board.Board.CenterLayer.OfType<ObstacleBlock>()];
        foreach (Tile piece in group)
        {
            piece.GroupID = 4;
            board.Board.CurrentPuzzleGrid.AddGroupTileMember(piece);
        }

        // Three hits, but only two different members: the third is still untouched, so nothing may
        // go yet.
        board.Board.ExplodeGeneratedTiles([group[0], group[1], group[0]], 0);
        board.Settle();
        Assert.Equal("x R x G x", board.Draw());

        board.Board.ExplodeGeneratedTiles([group[2]], 0);
        board.Settle();
        Assert.Equal(". R . G .", board.Draw());
    }
}
