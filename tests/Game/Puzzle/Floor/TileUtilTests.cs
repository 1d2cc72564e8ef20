using Game.Puzzle.Floor;

namespace Tests.Game.Puzzle.Floor;

public class TileUtilTests
{
    /// <summary>Bits of the mask from the highest: upper left, up, upper right, left, right, lower left, down, lower right.</summary>
    [Theory]
    [InlineData(0b00000000, 0)]
    [InlineData(0b00010000, 2)]
    [InlineData(0b10010100, 2)]
    [InlineData(0b00110000, 16)]
    [InlineData(0b10000000, 29)]
    [InlineData(0b10100101, 42)]
    [InlineData(0b11111111, 47)]
    public void CornersCountOnlyWhereNoSideDoes(int mask, int type) => Assert.Equal(type, TileUtil.GetType(mask));
}
