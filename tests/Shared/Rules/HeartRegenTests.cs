namespace Shared.Tests.Rules;

public class HeartRegenTests
{
    private static readonly HeartRegen Rule = new(Cap: 5, SecondsPerHeart: 1800);

    [Theory]
    [InlineData(2, 4000, 4, 400, 1400, 1400)]
    [InlineData(1, 4000, 3, 400, 1400, 3200)]
    [InlineData(4, 4000, 5, 400, 0, 0)]
    [InlineData(7, 4000, 7, 4000, 0, 0)]
    [InlineData(2, 1799, 2, 1799, 1, 3601)]
    [InlineData(2, -60, 2, -60, 1860, 5460)]
    public void HeartsGrowBackUpToTheCap(int hearts, long waited, int grown, long begun, long next, long full)
    {
        const long NOW = 1_000_000;

        Hearts now = Rule.Grow(new Hearts(hearts, NOW - waited), NOW);

        Assert.Equal((new Hearts(grown, NOW - begun), next, full), (now, Rule.Next(now, NOW), Rule.Full(now, NOW)));
    }

    [Theory]
    [InlineData(5, 4, 900)]
    [InlineData(4, 3, 100)]
    [InlineData(0, 0, 100)]
    public void TheNextHeartBeginsToGrowWithTheFirstThatIsTaken(int hearts, int left, long since) =>
        Assert.Equal(new Hearts(left, since), Rule.Take(new Hearts(hearts, 100), now: 900));
}
