/*
 * Checks a piece that covers several cells and changes its look as it is worn down. Machine builds
 * the piece with a given size, each test puts it on a TestBoard as V, and then hits or destroys it
 * directly without letting the board run.
 */
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces.Obstacles;

namespace Tests.Game.Puzzle.Pieces.Obstacles;

/// <summary>V is a machine whose own cell is the top left one of those that it covers.</summary>
public class LargeBlockTests
{
    [Theory]
    [InlineData("""
        R V . .  >  R V V V
        . . . .  >  . V V V
        """, 3, 2)]
    [InlineData("""
        V . R  >  V V R
        . . G  >  V V G
        """, 1, 1)] // nothing is smaller than two by two
    [InlineData("""
        V R  >  V R
        . .  >  V V
        """, 2, 2)] // a cell that is taken stays so
    public void StandsInAllItsCells(string picture, int width, int height)
    {
        using var board = new TestBoard(picture, Machine(width, height));
        Assert.Equal(board.After, board.Draw());

        // One Destroy has to empty every covered cell. A cell that still referred to the piece
        // would show up as a V in the drawing.
        board.Find<VendingBlock>().Destroy(isExplosion: true, isScore: false);

        Assert.DoesNotContain("V", board.Draw());
    }

    [Fact]
    public void AMachineCountsDownToItsLastHit()
    {
        using var board = new TestBoard("V .\n. .", Machine(2, 2));
        var machine = board.Find<VendingBlock>();
        machine.AddShield(3);

        // Starts at 1 because the hit that ends the loop isn't counted inside it: with a shield of
        // 3, three hits return false and the fourth destroys.
        int hits = 1;
        while (!machine.ExplodeDamage(1, isBooster: false))
            hits++;

        Assert.Equal(4, hits);
    }

    [Fact]
    public void AMachineIsAsFullAsItsNumberSays()
    {
        TestPiece machine = Machine(2, 2);
        machine = machine with
        {
            Row = machine.Row with { transitionStep = 3, transitionAnimStep = [1, 2, 3] },
            Record = () => new ObstacleTile { shield = 5 },
        };
        using var board = new TestBoard("V .\n. .", machine);
        var block = board.Find<VendingBlock>();

        // The look is read before each hit. A shield of 5 takes six hits, so there are six
        // readings, two for each of the three steps.
        string looks = "";
        do
            looks += block.GetCurrentAinmStep();
        while (!block.ExplodeDamage(1, isBooster: false));

        Assert.Equal("112233", looks);
    }

    private static TestPiece Machine(int width, int height) =>
        TestPiece.Piece<VendingBlock>('V', TestPiece.Obstacle with { sub = BlockSubType.VendingMachine, size = [width, height] });
}
