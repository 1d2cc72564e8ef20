using Game.Puzzle.Movements;
using Game.Puzzle.Pieces.Specials;

namespace Tests.Game.Puzzle.Pieces.Specials;

/// <summary>Special blocks that go off by themselves on a board without refill.</summary>
public class SpecialBlockTests
{
    [Theory]
    [InlineData("""
        R G B  >  . . .
        G - R  >  R G B
        B R G  >  B R G
        """)] // a line bomb clears its row
    [InlineData("""
        R G B Y  >  . . . .
        G * R B  >  . . . Y
        B R G Y  >  . . B Y
        """)] // a small bomb clears what is around it
    [InlineData("""
        G | R]  >  . . R]
        R B G   >  R G G
        """)] // walls beyond the reach stand
    [InlineData("""
        -] R G  >  . . .
        """)] // a wall on the way breaks and hides nothing
    [InlineData("""
        - Rc G  >  . R .
        """)] // a cover takes the hit
    [InlineData("""
        - R |  >  . . .
        G B Y  >  G B .
        """)] // another bomb in the way goes off too
    public void Explodes(string picture)
    {
        using var board = new TestBoard(picture);

        board.Board.ExplodeGeneratedTiles([board.Find<SpecialBomb>()], 0, null);
        board.Settle();

        Assert.Equal(board.After, board.Draw());
    }

    [Theory]
    [InlineData("""
        @ R G  >  . . .
        B R B  >  B G B
        """)] // with a colour block: that colour goes
    public void ARainbowClearsAColour(string picture)
    {
        using var board = new TestBoard(picture);

        board.Swap(0, 0, 1, 0);

        Assert.Equal(board.After, board.Draw());
    }

    [Fact]
    public void AMissileFliesToAnObstacleRatherThanAColour()
    {
        using var board = new TestBoard("""
            ! R G B R G  >  . R G B . G
            B G B R x B  >  B G B R R B
            """);

        board.Board.ExplodeGeneratedTiles([board.Find<MissileBomb>()], 0, null);
        board.Settle();

        Assert.Equal(board.After, board.Draw());
    }

    [Fact]
    public void AMissileTakenOutOfTheAirKeepsNobodyWaiting()
    {
        using var board = new TestBoard("! R G B R x");
        MissileBomb missile = board.Find<MissileBomb>();
        board.Board.ExplodeGeneratedTiles([missile], 0, null);
        Assert.True(board.App.StepUntil(() => missile.Node.Get<GuidedMovement>() != null, seconds: 1));
        board.App.Step(3);

        missile.Destroy(isExplosion: true, isScore: true);

        board.Settle();
    }
}
