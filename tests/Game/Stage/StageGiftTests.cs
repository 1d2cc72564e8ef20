namespace Tests.Game.Stage;

/// <summary>What a player gets into a stage from outside.</summary>
public class StageGiftTests
{
    private const int MISSILE = 1101;

    [Fact]
    public void TheBoosterEventFillsTheNewestStageBeforePlayBegins()
    {
        using StageGame game = new StageGame(seed: 3).Enter();
        game.WaitFor(() => StageGame.Stage.CurrentPhaseBoard != null, "the board is there");
        game.App.Assets.Mount(new AssetTexts
        {
            ["tables/gift.csv"] = $"index,bombCount,bomb\n1009,3,{MISSILE}",
        });
        GameTableManager.Instance.AddTable<EventBoosterTable>("gift.csv");
        StageGame.Begin(LimitedEvent.BOOSTER, step: 9);

        game.WaitFor(() => StageGame.Open<UIStageEventBoosterPopup>() != null, "the gift comes");
        Assert.False(StageGame.IsPlaying);
        game.WaitFor(() => StageGame.IsPlaying, "play begins");

        Assert.Equal(3, StageGame.Stage.CurrentPhaseBoard!.CollectTopLayerTilesByID(MISSILE).Count);
        game.WaitFor(() => StageGame.Open<UIStageEventBoosterPopup>() == null, "the notice goes", 1);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void WhoGetsMoreMovesAfterTheLastPlaysOn()
    {
        using StageGame game = new StageGame(seed: 5).Enter();
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        PuzzleStageManager stage = StageGame.Stage;
        stage.SetLimit(1);
        Hand.Swipe();
        game.WaitFor(stage.IsEndGame, "the moves are used up");

        stage.Continue();
        stage.SetReplaceBooster([MISSILE]);
        game.WaitFor(() => StageGame.IsPlaying, "play goes on");
        game.App.Step(200);

        Assert.False(StageGame.HasEnded);
        Assert.Equal((5, 1), (stage.CurrentLimit, stage.ContinueCount));
        Assert.Equal(5, LogManager.GetLogValue().BuyLimit);
        Assert.Single(stage.CurrentPhaseBoard!.CollectTopLayerTilesByID(MISSILE));
        Hand.Swipe();
        Assert.Equal(4, stage.CurrentLimit);
        Assert.Empty(game.Errors);
    }
}
