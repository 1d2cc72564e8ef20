/*
 * Checks the list helpers at their edges: duplicates, null, positions outside the list and nothing
 * left to draw.
 */
namespace Tests.Game.Core.Extensions;

public sealed class GenericExtensionsTests : AppTest
{
    [Fact]
    public void JoinsAndTakesAwayItemByItem()
    {
        List<string?> to = ["b"];
        // Null is skipped, and so is an item already there, even one that this same call added.
        to.AddRangeNotContains(["a", null, "b", "a"]);
        Assert.Equal(["b", "a"], to);

        List<int> numbers = [1, 2, 1];
        // Takes away one occurrence for each item named, so both 1s have to be named.
        numbers.RemoveRange([1, 1]);
        Assert.Equal([2], numbers);
    }

    /// <summary>
    /// Two items at 3 end at 5, the list's length, and fit; at 4 they would end at 6, so nothing is
    /// written. The position -2 counts as 0.
    /// </summary>
    [Theory]
    [InlineData(3, true, "0 1 2 8 9")]
    [InlineData(4, false, "0 1 2 3 4")]
    [InlineData(-2, true, "8 9 2 3 4")]
    public void AStretchFitsOrNothingIsWritten(int pos, bool fits, string after)
    {
        List<int> list = [0, 1, 2, 3, 4];

        Assert.Equal(fits, list.SetRangeItem(pos, [8, 9]));
        Assert.Equal(after, string.Join(' ', list));
    }

    [Fact]
    public void EveryOtherItemIsDrawn()
    {
        List<int> list = [5, 7, 5, 9];
        // With 200 draws it is all but certain that both remaining values turn up.
        int[] drawn = [.. Enumerable.Range(0, 200).Select(_ => list.GetRandomWithoutItem(7)).Distinct().Order()];

        Assert.Equal([5, 9], drawn);
        // With nothing else to draw, the result is the type's default.
        Assert.Equal(0, new List<int> { 5 }.GetRandomWithoutItem(5));
    }
}
