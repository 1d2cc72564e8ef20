using Game.Tools;

namespace Tests.Game.Stage.Hud;

public sealed class StagePhaseTests : AppTest
{
    [Theory]
    [InlineData(1, "p2")]
    [InlineData(3, "p0")]
    public void TheArrowPointsAtTheBoardInPlay(int phase, string sign)
    {
        UIStagePhase phases = ShowThree(phase);

        Node place = phases.Node.FindDeep(sign)!;
        Assert.True(place.ActiveInTree && place.FindDeep("now")!.Active);
        Assert.Equal(place.WorldPosition, phases.mArrow!.WorldPosition);
        Assert.Equal("now", phases.mCurrentPhaseFx!.Parent!.Name);
    }

    [Fact]
    public void TheRowStandsStillWhileItsGlowGrows()
    {
        UIStagePhase phases = ShowThree(1);
        Node last = phases.Node.FindDeep("p0")!;
        Vector2 place = last.WorldPosition;
        Vector2 glow = phases.mCurrentPhaseFx!.Scale;

        app.StepFor(0.7f);

        Assert.NotEqual(glow, phases.mCurrentPhaseFx.Scale);
        Assert.Equal(place, last.WorldPosition);
    }

    private UIStagePhase ShowThree(int phase)
    {
        LoadedGame.Prepare();
        UIStagePhase phases = app.Service<TemplateLibrary>().Get("ui/prefabs/stage/stage_screen")!.Create().GetAll<UIStagePhase>().Single();
        phases.InitPhase(3);
        phases.SetCurrentPhase(phase);
        app.Step();
        return phases;
    }
}
