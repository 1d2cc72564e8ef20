/*
 * Looks at what a stage takes over from elsewhere when it begins: an interrupted game, a player
 * who is away, stars won earlier, events, adverts and broken assets. StageGame only prepares the
 * stage, which begins once the app is stepped. Tests therefore change users, adverts or assets
 * between its making and the first wait, and a change made later would come after the stage has
 * read them.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Resume;

namespace Tests.Game.Stage;

/// <summary>What a stage begins with, apart from its own row.</summary>
public class StageStartTests
{
    [Fact]
    public void AnInterruptedStageGoesOnWhereItStopped()
    {
        using StageGame game = new(seed: 3, stage: 10012);
        PuzzleStageManager stage = StageGame.Stage;
        for (int move = 0; move < 3; move++)
        {
            game.WaitFor(() => StageGame.IsPlaying, "the player's turn comes");
            Hand.Swipe();
        }
        game.WaitFor(() => StageGame.IsPlaying, "the board settles");
        // Taken only after the board has settled, since falling pieces would make the picture
        // differ from the one that is saved.
        string board = Describe(stage.CurrentPhaseBoard!);
        (int limit, int score) = (stage.CurrentLimit, stage.CurrentScore.score);
        LevelCache level = new();
        stage.CurrentPhaseBoard!.SaveLevelCache(level);
        // This game was never continued, so a count of 2 after the resumption can only come from
        // the record.
        CrashPuzzleCache record = new() { CurrentLimit = limit, ContinueCount = 2 };
        stage.CurrentScore.SaveCrashGameStateData(record.CurrentScore);
        // Gives the record a collection of its own, so that ending the stage below can't empty
        // what is to be restored.
        record.CurrentScore.collectedBlockIndexs = new(record.CurrentScore.collectedBlockIndexs);

        stage.OnStageEnd();
        // Has to come before the next start, which then takes up record and level instead of a
        // fresh board.
        CrashPuzzleDataManager.Instance.Continue(record, level);
        stage.OnNextStageStart(10012);
        game.WaitFor(() => StageGame.IsPlaying, "play goes on");

        Assert.Equal((limit, score, 2), (stage.CurrentLimit, stage.CurrentScore.score, stage.ContinueCount));
        Assert.Equal(board, Describe(stage.CurrentPhaseBoard!));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AStageWaitsForWhoeverIsElsewhereWhenItBegins()
    {
        using StageGame game = new(seed: 3, stage: 10012);
        game.App.IsLeft = true;
        // Nobody presses pause here. The stage must open it by itself because the player is away
        // as it begins.
        game.WaitFor(() => StageGame.Open<UIStagePausePopup>() != null, "the pause");
        game.App.IsLeft = false;
        game.App.StepFor(0.5f);
        StageGame.Open<UIStagePausePopup>()!.OnClickContinueEvent();
        game.WaitFor(() => StageGame.IsPlaying && StageGame.Open<UIStagePausePopup>() == null, "play begins");
    }

    [Theory]
    [InlineData(10020, false)]
    [InlineData(10045, true)]
    public void ABossIsAnnouncedWhereThereIsOne(short stage, bool isBoss)
    {
        using StageGame game = new(seed: 3, stage);
        game.WaitFor(() => StageGame.Open<UIMissionAlarmPopup>() != null, "the stage is announced");
        UIMissionAlarmPopup popup = StageGame.Open<UIMissionAlarmPopup>()!;
        // Exactly one of the two groups may be shown, so both are compared at once.
        Assert.Equal((isBoss, !isBoss), (popup.mBossGroup!.Active, popup.mBaseGroup!.Active));
        Assert.Equal(isBoss, popup.mBossObject!.mBossId != 0);
        // The band behind him is large: no other stage loads it.
        Assert.Equal(isBoss, popup.mBossBand!.Info != null);
    }

    [Fact]
    public void OnlyStarsThatBringSomethingAreOnShow()
    {
        using StageGame game = new(seed: 3, stage: 10001);
        UserManager.Instance.SetClearStage(new StageClearInfo { mIndex = 10001, mGrade = 2 });
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");

        UIScoreProgressBar bar = UIWindowStageScreen.Instance!.mScoreProgress!;
        // Two stars were won before, so only the third is still worth something.
        Assert.Equal([false, false, true], bar.mStarImages.Select(star => star.Node.ActiveInTree));

        // The bar is open already and has to change at once, as no step follows.
        LocalModeManager.Instance.SetLocalMode();
        Assert.Equal((false, true), (bar.mObjOnline!.Active, bar.mObjOffline!.Active));
    }

    [Fact]
    public void StarsThatAreThereAlreadyAreNotHeardAgain()
    {
        // The number of a sound. That it equals the stage's index is chance.
        const int FIRST_STAR = 10001;
        using StageGame game = new(seed: 3, stage: 10001);
        UserManager.Instance.SetClearStage(new StageClearInfo { mIndex = 10001, mGrade = 1 });
        game.WaitFor(() => StageGame.Open<UIMissionAlarmPopup>() != null, "the score bar is there");

        // It would be refused while it plays.
        Assert.NotNull(SoundManager.Instance.PlaySound(FIRST_STAR));
    }

    [Fact]
    public void TheScoreEventAndAnAdvertAddUp()
    {
        using StageGame game = new(seed: 3, stage: 10001);
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, 10060);
        StageGame.Begin(LimitedEvent.SCORE, param1: 20);
        // One reward is waiting. The stage must use it up when it begins, which the last check
        // shows: there is none left to use.
        AdManager.Instance.mDicRewardRecord[AdApiType.STAGE_SCORE] = new AdRecord(AdApiType.STAGE_SCORE) { RewardCount = 1 };
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");

        // The event's 20 and the advert's 10 are added. Multiplied, they would make 32.
        Assert.Equal(30, StageGame.Stage.mScoreAdd);
        Assert.False(AdManager.Instance.GetAdRecord(AdApiType.STAGE_SCORE)!.UsePlayReward());
    }

    [Fact]
    public void AStageWhosePiecesAreBrokenIsLeft()
    {
        using StageGame game = new(seed: 3, stage: 10001);
        // An unfinished tag in place of a piece, mounted before the stage loads, makes the loading
        // fail.
        game.App.Assets.Mount(new AssetTexts { ["tiles/prefabs/piece_red.prefab"] = "<template" });
        game.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() != null, "the player is told");

        // The log has to name the level, so that a broken stage can be found from it.
        Assert.Contains(game.Errors, line => line.Contains("levels/100011.json"));
        game.App.Step(20);
        StageGame.Click(StageGame.Open<UIWindowDialogCommon>()!, "confirm");
        game.WaitFor(() => GameSceneManager.Instance.GetCurScene() is LobbyScene, "the player gets out");
    }

    /// <summary>
    /// Writes the top tiles row by row, with 0 where there is none, so two boards can be compared
    /// as text. A board of two by two might read "3 0 5 4". Lower layers are not in it.
    /// </summary>
    private static string Describe(PuzzleBoard board) => string.Join(' ',
        from y in Enumerable.Range(0, board.CurrentLevel.height)
        from x in Enumerable.Range(0, board.CurrentLevel.width)
        select board.GetTopLayerTile(x, y)?.BlockID ?? 0);
}
