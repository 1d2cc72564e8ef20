/*
 * Checks the arithmetic of hearts that grow back with time, at a fixed now, a cap of 5 and one
 * heart per 1800 seconds.
 */
namespace Tests.Shared.Rules;

public class HeartRegenTests
{
    private const long NOW = 1_000_000;
    private static readonly HeartRegen Regen = new(Cap: 5, SecondsPerHeart: 1800);

    /// <summary>
    /// After 4000 seconds two hearts have grown: the start moves by 3600, and 1400 of the next 1800
    /// remain. A start 60 seconds ahead only lengthens the wait, to 1860.
    /// </summary>
    [Theory]
    [InlineData(2, 4000, 4, 3600, 1400)]
    [InlineData(1, 4000, 3, 3600, 1400)]
    [InlineData(4, 4000, 5, 3600, 0)]
    [InlineData(7, 4000, 7, 0, 0)]
    [InlineData(2, 1799, 2, 0, 1)]
    [InlineData(2, -60, 2, 0, 1860)]
    public void GrowsWholeHearts(int hearts, int secondsAgo, int expected, int moved, int wait)
    {
        long since = NOW - secondsAgo;
        Assert.Equal(new HeartCount(expected, since + moved, wait), Regen.At(hearts, since, NOW));
    }

    /// <summary>
    /// From a full count growth starts now; below the cap the 100 seconds already waited are kept.
    /// Zero stays zero.
    /// </summary>
    [Theory]
    [InlineData(5, 99999, 4, 0)]
    [InlineData(6, 99999, 5, 0)]
    [InlineData(2, 100, 1, 100)]
    [InlineData(0, 100, 0, 100)]
    public void SpendsOne(int hearts, int secondsAgo, int expected, int growsFor)
    {
        HeartCount left = Regen.Spend(hearts, NOW - secondsAgo, NOW);
        Assert.Equal((expected, NOW - growsFor), (left.Hearts, left.Since));
    }
}
