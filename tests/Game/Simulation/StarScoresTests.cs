using Game.Simulation;

namespace Tests.Game.Simulation;

public class StarScoresTests
{
    [Theory]
    [InlineData(new[] { 9000, 5000, 7000, 8000, 6000 }, 2000, 7000, 9000)] // By rank, not by the order of plays.
    [InlineData(new[] { 5000 }, 2000, 5000, 5100)] // Never one score for two stars.
    public void EveryWinEarnsAStarAndFewEarnThree(int[] wins, int first, int second, int third) =>
        Assert.Equal(new StarScores(first, second, third), StarScores.Of(wins, brilliant: null));

    [Fact]
    public void HalfOfTheWinsEarnThreeWhereAWinIsWorthMore() =>
        Assert.Equal(new StarScores(2000, 5000, 7000), StarScores.Kindly([9000, 5000, 7000, 8000, 6000], brilliant: null));

    [Theory]
    [InlineData(7000, 5900)]
    [InlineData(9000, 7000)] // It is a good win anyway.
    public void ABrilliantWinHasTwoStarsHoweverFewPointsItBrings(int brilliant, int second) =>
        Assert.Equal(new StarScores(2000, second, 9000), StarScores.Of([9000, 5000, 7000, 8000, 6000], brilliant));

    [Theory]
    [InlineData(1, 17100, 23700)] // Kind at first.
    [InlineData(20, 18900, 26800)] // Half way.
    [InlineData(30, 20000, 30000)] // As good as all others.
    public void ABrilliantWinHasThreeStarsAtFirst(int number, int second, int third)
    {
        StarScores scores = new StarScores(8000, 20000, 30000).For(number, brilliant: 25000);
        Assert.Equal(third, scores.Third);
        Assert.InRange(scores.Second, second - 500, 20000);
    }
}
