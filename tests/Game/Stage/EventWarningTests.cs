namespace Tests.Game.Stage;

public class EventWarningTests
{
    private const int EVENT_BOMB = 1106;

    [Fact]
    public void NobodyLosesWhatAnEventGaveWithoutBeingAsked()
    {
        using StageGame game = new StageGame(seed: 3).Enter();
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        FindBombs(game, 7);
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

    [Fact]
    public void WithoutAServerThereIsNothingToWarnOf()
    {
        using StageGame game = new StageGame(seed: 3).Enter();
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        FindBombs(game, 7);
        LocalModeManager.Instance.SetLocalMode();
        game.App.Step(20);
        StageGame.Click(StageGame.Open<UIWindowDialogOffline>()!, "confirm");
        game.WaitFor(() => StageGame.Open<UIWindowDialogOffline>() == null, "the player plays on");
        StageGame.Stage.OnPauseButtonPressed();
        game.App.Step(20);

        StageGame.Click(StageGame.Open<UIStagePausePopup>()!, "quit");
        game.WaitFor(() => StageGame.Open<UIStagePausePopup>() == null, "the player leaves");
    }

    private static void FindBombs(StageGame game, int count)
    {
        StageGame.Begin(LimitedEvent.BOMB);
        game.App.Assets.Mount(new AssetTexts { ["tables/bomb.csv"] = $"index,type,baseID\n{EVENT_BOMB},Special,{EVENT_BOMB}" });
        GameTableManager.Instance.AddTable<BlockData>("bomb.csv");
        for (int i = 0; i < count; i++)
            QuestManager.Instance.AddBlockData(EVENT_BOMB);
    }
}
