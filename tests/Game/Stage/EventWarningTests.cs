using Game.Account;
using Game.Events;
using Game.Stage;

namespace Game.Tests.Stage;

public class EventWarningTests
{
    [Fact]
    public void NobodyLosesWhatAnEventGaveWithoutBeingAsked()
    {
        using var game = new StageGame(seed: 3);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        UserManager.Instance.mEventSteps[LimitedEvent.BOMB] = 7;
        StageGame.Stage.OnPauseButtonPressed();
        game.App.Step(20);
        UIStagePausePopup pause = StageGame.Open<UIStagePausePopup>()!;

        StageGame.Click(pause, "quit");
        game.App.Step(20);
        StageGame.Click(StageGame.Open<UIWindowDialogStageEventCacel>()!, "stay");
        game.App.Step(20);
        Assert.True(pause is { Node.ActiveInTree: true, mIsClose: false });

        StageGame.Click(pause, "quit");
        game.App.Step(20);
        UIWindowDialogStageEventCacel warning = StageGame.Open<UIWindowDialogStageEventCacel>()!;
        Assert.Equal("x7", warning.mCount!.Text);
        StageGame.Click(warning, "leave");
        game.WaitFor(() => StageGame.Open<UIStagePausePopup>() == null, "the player leaves");
        Assert.Empty(game.Errors);
    }
}
