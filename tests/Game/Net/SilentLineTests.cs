using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Net;

/// <summary>The line isn't cut, but no answer comes any more.</summary>
public sealed class SilentLineTests : VisitTest
{
    private const float PAUSE = 60;
    private const float MOMENT = 3;

    private static LocalModeManager Save => LocalModeManager.Instance;

    /// <summary>Whether he goes on at once, or looks at what he has won until the game would try the line again.</summary>
    [Theory]
    [InlineData(0, 0.1f)]
    [InlineData(PAUSE, MOMENT)]
    public void WhoeverPlaysAloneWaitsForNobody(float rest, float longest)
    {
        visit.EnterStage();
        visit.WaitFor(() => StageGame.IsPlaying, "the first stage");
        visit.App.Http.Slowness = 1000;
        visit.WinStage();
        Assert.True(LocalModeManager.IsLocal);
        visit.App.StepFor(rest);
        visit.Click(Visit.Open<UIWindowGameResult>()!, "next");
        UIWindowStageReady ready = WaitFor<UIWindowStageReady>();

        visit.Click(ready, "start");
        visit.App.StepFor(longest);
        Assert.Equal(StageLocalData.START, Save.ListLocal[^1].type);

        // He has read after the first stage that he plays alone.
        visit.WaitFor(() => StageGame.IsPlaying, "the second stage");
        visit.App.StepFor(15);
        Assert.Null(Visit.Open<UIWindowDialogOffline>());
    }

    [Fact]
    public void WhoeverLooksForTheWayBackInVainCanPlayOn()
    {
        visit.App.Http.Slowness = 1000;
        visit.EnterStage();
        visit.Click(WaitFor<UIWindowDialogOffline>(), "again");
        visit.Click(WaitFor<UINetworkErrorPopup>(), "play_on");
        visit.WaitFor(() => StageGame.IsPlaying, "his turn");
        visit.App.StepFor(15);
        Assert.True(StageGame.IsPlaying);
    }
}
