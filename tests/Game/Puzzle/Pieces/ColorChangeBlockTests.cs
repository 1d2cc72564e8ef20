/*
 * Tests a normal piece whose record has no colour and which takes one from the level. One test
 * swaps next to it or with it and compares the board afterwards; the other looks at the colour it
 * gets when the board is set up.
 */
using Game.Puzzle.Pieces;

namespace Tests.Game.Puzzle.Pieces;

/// <summary>On a level without colours of its own the piece (?) is always blue.</summary>
public class ColorChangeBlockTests
{
    private static readonly TestPiece Changing = TestPiece.Piece<ColorChangeBlock>('?', new BlockData
    {
        type = BlockType.Normal,
        color = BlockColor.None,
        layer = TileLayer.Center,
        moveCheck = 1,
        matchCheck = 1,
        destructCheck = 1,
        nearExplodeMatch = BlockColor.None,
        overlapExplodeMatch = BlockColor.None,
    });

    /// <summary>
    /// In the first row the ? itself moves to cell 2 and joins two blues; in the second a blue
    /// moves there and the ? is the middle of the three. Either way G ends in cell 3 and stays.
    /// </summary>
    [Theory]
    [InlineData("B B G ?  >  . . . G", 3, 2)]
    [InlineData("B ? G B  >  . . . G", 3, 2)]
    public void IsSwappedAndMatchedInItsPresentColour(string picture, int from, int to)
    {
        using var board = new TestBoard(picture, Changing);

        board.Swap(from, 0, to, 0);

        Assert.Equal(board.After, board.Draw());
    }

    [Fact]
    public void ABoardBeginsWithoutReadyMatches()
    {
        for (ulong seed = 1; seed <= 10; seed++)
        {
            // Blue would complete three at once, so red is the one colour left. Ten seeds keep a
            // lucky draw from passing the test.
            using var board = new TestBoard("B B ? !", level => level.availableColors.AddRange([BlockColor.Blue, BlockColor.Red]), seed, Changing);

            Assert.Equal(BlockColor.Red, board.Find<ColorChangeBlock>().color);
        }
    }
}
