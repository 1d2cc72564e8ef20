using Game.Simulation;

namespace Game.Tests.Simulation;

public class StarScoresTests
{
    [Theory]
    [InlineData(new[] { 9000, 5000, 7000, 8000, 6000 }, 4000, 7000, 9000)] // By rank, not by the order of plays.
    [InlineData(new[] { 5000 }, 4000, 5000, 5100)] // Never one score for two stars.
    public void EveryWinEarnsAStarAndFewEarnThree(int[] wins, int first, int second, int third) =>
        Assert.Equal(new StarScores(first, second, third), StarScores.Of(wins));
}
