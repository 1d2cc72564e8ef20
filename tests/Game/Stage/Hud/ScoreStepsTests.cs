namespace Tests.Game.Stage.Hud;

public class ScoreStepsTests
{
    private readonly ScoreSteps steps = new([1000, 3000, 6000]);

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2000, 1.5f)]
    [InlineData(6000, 3)]
    [InlineData(9000, 3)]
    public void EachStarTakesTheSamePartOfTheBar(int score, float progress)
    {
        Assert.Equal(progress, steps.Progress(score));
        Assert.Equal(Math.Min(score, 6000), steps.ScoreAt(progress));
    }
}
