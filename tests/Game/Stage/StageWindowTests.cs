/*
 * Follows a player from the lobby through the ready window and the stage to its result, and on to
 * the next try, the next stage or home. Visit opens the game on the server world and folder of the
 * base class, and StageGame finds the windows in it. Windows open and close over some time, so
 * half a second is often stepped before a click or after a close. RunOut brings a stage to the
 * offer of more moves, and IsSeen opens the ready window for a chosen progress and looks at one
 * part of it.
 */
using Tests.Game.Account;

namespace Tests.Game.Stage;

/// <summary>From the choice of a helper to the end of a stage and on, through the real windows and with a real server.</summary>
public sealed class StageWindowTests : WorldTest
{
    private readonly Visit visit;

    public StageWindowTests() => visit = new Visit(world, folder);

    private static PuzzleStageManager Stage => PuzzleStageManager.Instance;
    /// <summary>
    /// A popup that is closing may still be found, so it counts as gone already. Without this a
    /// test could click an offer that has just been answered.
    /// </summary>
    private static UIMissionContinuePopup? Offer => StageGame.Open<UIMissionContinuePopup>() is { mIsClose: false } popup ? popup : null;

    [Fact]
    public void AWonStageLeadsToTheNext()
    {
        visit.GoToLobby();
        visit.EnterStage();
        visit.WinStage();
        UIWindowGameResult result = StageGame.Open<UIWindowGameResult>()!;
        // The score is counted up on the screen, so the label reaches the real one only after a
        // while.
        visit.WaitFor(() => result.mScoreText!.Text == UIUtils.GetCountComma(Stage.CurrentScore.score), "the score is counted", 5);

        visit.Click(result, "next");
        visit.App.StepFor(0.5f);
        visit.Click(StageGame.Open<UIWindowStageReady>()!, "start");
        visit.WaitFor(() => StageGame.IsPlaying && Stage.LastSelectedStage == 10002, "the next stage");
        Assert.Null(StageGame.Open<UIWindowGameResult>());
    }

    /// <summary>Where the result has "Retry", the player has just skipped the fireworks. Another try costs a heart.</summary>
    [Fact]
    public void AFastFingerDoesNotStartTheStageAnew()
    {
        visit.GoToLobby();
        visit.EnterStage();
        visit.WaitFor(() => StageGame.IsPlaying, "the stage");
        // Opened straight over the running stage, which saves playing it to the end. The button is
        // kept as a node, for it is tapped before it is meant to answer.
        Node retry = UIManager.Instance.OpenModalWindow<UIWindowGameResult>(new UIGameReultData { mResult = StageEndData.WON, mGrade = 3 })!
            .Node.FindChildRecursively("retry")!;

        // Taps at 0.15, 0.3, 0.45 and 0.6 seconds after the window opened, all without effect. The
        // one after a further half second counts.
        for (int taps = 0; taps < 4; taps++)
        {
            visit.App.StepFor(0.15f);
            Touch.Click(retry);
        }
        Assert.Null(StageGame.Open<UIWindowStageReady>());

        visit.App.StepFor(0.5f);
        Touch.Click(retry);
        Assert.NotNull(StageGame.Open<UIWindowStageReady>());
    }

    /// <summary>The lobby's largest button appears where he clicked through a scene.</summary>
    [Theory]
    [InlineData(0.15f)]
    [InlineData(0.25f)]
    [InlineData(0.6f)]
    [InlineData(1.2f)]
    public void AFingerThatClicksOnDoesNotGoFromAStoryIntoAStage(float rhythm)
    {
        const int AWNING = 1;
        visit.GoToLobby();
        Node play = visit.Lobby!.Node.FindChildRecursively("play")!;
        bool isOver = false;
        UIManager.Instance.OpenModalWindow<UIWindowStoryLobby>()!.SetStoryIndex(AWNING, _ => isOver = true);

        // Taps on through the whole story, however long it is, and starts counting only in the
        // round in which it ends. Eight rounds follow from there, that is 1.2 seconds at the
        // fastest rhythm and 9.6 at the slowest.
        for (int late = 0; late < 8; late += isOver ? 1 : 0)
        {
            visit.App.StepFor(rhythm);
            Touch.Click(play);
        }
        Assert.Null(StageGame.Open<UIWindowStageReady>());

        // Longer than the slowest rhythm of 1.2 seconds, so this tap is one of its own and must be
        // obeyed.
        visit.App.StepFor(1.6f);
        Touch.Click(play);
        Assert.NotNull(StageGame.Open<UIWindowStageReady>());
    }

    [Fact]
    public void AnOrdinaryWinDoesNotSoundLikeABeatenBossOrANewFilm()
    {
        const int BOSS_BEATEN = 1003, FILM_READY = 127;
        visit.GoToLobby();
        visit.EnterStage();
        visit.WaitFor(() => StageGame.IsPlaying, "the stage");
        UIManager.Instance.OpenModalWindow<UIWindowGameResult>(new UIGameReultData { mResult = StageEndData.WON, mGrade = 1 });
        visit.App.Step(3);

        // Either would be refused while it plays.
        Assert.NotNull(SoundManager.Instance.PlaySound(BOSS_BEATEN));
        // PlaySound gives null for a sound that is still playing, so a result here proves that the
        // window didn't start it three steps ago.
        Assert.NotNull(SoundManager.Instance.PlaySound(FILM_READY));
    }

    /// <summary>Whoever has read that an advert brings a booster looks for it.</summary>
    [Fact]
    public void BoostersAreOfferedFromTheStageThatExplainsThem()
    {
        const int PAGE = 500110;
        visit.GoToLobby();
        // The stage is read from the tutorial's row, so the test follows the table if the page
        // moves to another stage.
        short stage = (short)GameTableManager.GetNullableData<TutorialTable>(PAGE)!.Value.tutorialStart;
        // With an explanation at stage 10010, a player who has won 10008 stands before 10009 and
        // sees no offer. One who has won 10009 stands before 10010 and does.
        Assert.False(IsOffered(won: stage - 2));
        Assert.True(IsOffered(won: stage - 1));

        bool IsOffered(int won) => IsSeen(won, ready => ready.mStart.mAdToggle!.Node);
    }

    /// <summary>The pass has its first stage, before which a medal would be an empty promise.</summary>
    [Fact]
    public void MedalsArePromisedWhereThePassPays()
    {
        visit.GoToLobby();
        short first = GameTableManager.Instance.ContentsConf!.eventStart;
        Assert.False(IsSeen(won: first - 2, ready => ready.mPlayPassMedalGroup!));
        // Set between the two looks: the pass now has its first stage, and the window for that
        // very stage must promise medals.
        UserManager.Instance.SetPlayPassStageData(StageModeType.Normal, first, 0);
        Assert.True(IsSeen(won: first - 1, ready => ready.mPlayPassMedalGroup!));
    }

    [Fact]
    public void NoHeartIsAskedForWhileHeartsAreEndless()
    {
        const int ENDLESS_HOUR = 950202;
        visit.GoToLobby();
        UIWindowLobby.mInst!.OnStageEnter();
        visit.App.StepFor(0.5f);
        Node price = StageGame.Open<UIWindowStageReady>()!.mStart.Node.Get<UIPrice>(Search.Below)!.mCost;
        Assert.True(price.Active);

        // Runs out two seconds from now by the server's clock. The window stays open all the
        // while, so the price has to vanish and return by itself, without being opened anew.
        InventoryManager.Instance.SetSpecialItem(ENDLESS_HOUR, total: 1, UserManager.Instance.GetCurrentServerTimeLong() + 2);
        visit.App.Step();
        Assert.False(price.Active);

        visit.App.StepFor(3);
        Assert.True(price.Active);
    }

    [Fact]
    public void StartingOverFromThePauseCostsAnotherHeart()
    {
        visit.GoToLobby();
        visit.EnterStage();
        visit.WaitFor(() => StageGame.IsPlaying, "the player's turn");
        // The hearts are read when the first start has been paid for, so the single one missing at
        // the end is the price of the second.
        int limit = Stage.CurrentLimit, hearts = UserManager.Instance.GetTotalHeart();
        // Moves the limit away from its first value, so that reaching it again below tells the new
        // stage from the old one.
        Stage.SetLimit(3);
        Stage.OnPauseButtonPressed();
        visit.App.StepFor(0.5f);
        visit.Click(StageGame.Open<UIStagePausePopup>()!, "retry");
        visit.App.StepFor(0.5f);
        visit.Click(StageGame.Open<UIWindowStageReady>()!, "start");
        visit.WaitFor(() => StageGame.IsPlaying && Stage.CurrentLimit == limit, "the stage from its beginning");
        Assert.Equal(hearts - 1, UserManager.Instance.GetTotalHeart());
        // The pause was left by way of a new start and not by going on, and must not leave the
        // game's time slowed or stopped.
        Assert.False(TimeManager.Instance.IsGameTimeScaled);

        // The goals have to be out of sight.
        visit.App.StepFor(1);
        Touch.Back();
        visit.App.StepFor(0.5f);
        Assert.NotNull(StageGame.Open<UIStagePausePopup>());
    }

    /// <summary>Whoever played his last heart would lose the stage for a start that he can't pay.</summary>
    [Fact]
    public void WithoutAnotherHeartTheStageStays()
    {
        visit.GoToLobby();
        visit.EnterStage();
        visit.WaitFor(() => StageGame.IsPlaying, "the player's turn");
        // Only now, since entering the stage had to be paid for.
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, 0, questCheck: false);
        UserManager.Instance.SetHeartTime(ServerClock.Seconds);
        Stage.OnPauseButtonPressed();
        visit.App.StepFor(0.5f);
        visit.Click(StageGame.Open<UIStagePausePopup>()!, "retry");
        visit.App.StepFor(0.5f);
        // The shop for hearts comes instead of the ready window. The stage lies untouched beneath,
        // and closing the shop must leave its pause usable.
        Assert.Null(StageGame.Open<UIWindowStageReady>());
        visit.Click(StageGame.Open<UIWindowShopHeart>()!, "top/close");
        visit.App.StepFor(0.5f);
        visit.Click(StageGame.Open<UIStagePausePopup>()!, "go_on");
        visit.WaitFor(() => StageGame.IsPlaying && StageGame.Open<UIStagePausePopup>() == null, "play goes on");
    }

    [Fact]
    public void WhoRunsOutOfMovesCanPay()
    {
        visit.GoToLobby();
        visit.EnterStage();
        long gems = InventoryManager.Instance.GetGoodsQuantity(GoodsType.Diamond);
        RunOut();
        visit.Click(Offer!, "gems");
        visit.WaitFor(() => StageGame.IsPlaying, "play goes on");
        // The payment brings five moves on top of none and counts as the first continuation. It
        // costs nine gems.
        Assert.Equal((5, 1), (Stage.CurrentLimit, Stage.ContinueCount));
        Assert.Equal(gems - 9, InventoryManager.Instance.GetGoodsQuantity(GoodsType.Diamond));

        RunOut();
        // A second offer in the same stage comes without the advert.
        Assert.False(Offer!.mObjAd!.Active);
        visit.Click(Offer!, "give_up");
        // The ready window opens while the offer is still closing, so both are waited for before
        // the click.
        visit.WaitFor(() => StageGame.Open<UIWindowStageReady>() != null && Offer == null, "another try");
        visit.App.StepFor(0.5f);
        visit.Click(StageGame.Open<UIWindowStageReady>()!, "start");
        visit.WaitFor(() => StageGame.IsPlaying, "the same stage again");
        // A new try starts with no continuation counted, though it is the same stage.
        Assert.Equal((10001, 0), (Stage.LastSelectedStage, Stage.ContinueCount));
    }

    [Fact]
    public void AnAdvertPaysTheFirstTimeAndTheLastOfferLeadsHome()
    {
        visit.GoToLobby();
        visit.EnterStage();
        RunOut();
        visit.Click(Offer!, "advert");
        visit.WaitFor(() => StageGame.Open<UIAdLoadingPopup>() != null, "the advert");
        // The moves must not be given before the advert is over.
        Assert.False(StageGame.IsPlaying);
        visit.WaitFor(() => StageGame.IsPlaying, "play goes on", 30);
        Assert.Equal(2, AdManager.Instance.GetRewardAdRemainCount(AdApiType.STAGE_CONTINUE));

        // Ends the stage without playing the rest, as only the way home is of interest from here.
        Stage.LoseGame(0);
        visit.WaitFor(() => Offer != null, "the end");
        visit.App.StepFor(0.5f);
        visit.Click(Offer!, "home");
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
    }

    /// <summary>A win with yesterday's guest would only give back the heart.</summary>
    [Fact]
    public void NoMovesAreSoldAfterMidnightForAStageOfTheDay()
    {
        // The wins have to be there before the lobby is entered.
        Visit.RememberWins(20);
        visit.GoToLobby();
        visit.Lobby!.OnSpecialStage();
        visit.WaitFor(() => StageGame.Open<UISpecialStageReady>() != null, "the guests");
        visit.App.StepFor(0.5f);
        StageGame.Open<UISpecialStageReady>()!.OnStageStart();
        RunOut();
        // Shown while the day lasts, so that its absence below is due to midnight alone.
        Assert.True(Offer!.mOffer!.Active);

        // One day later the stage belongs to yesterday. The popup is open already and must take
        // the offer back by itself.
        ServerClock.Instance.Set(ServerClock.Seconds + TimeSpan.SecondsPerDay);
        visit.App.StepFor(0.5f);
        Assert.False(Offer!.mAgain!.Active);
        visit.Click(Offer!, "home");
        // Asks for the popup itself and not for Offer, which is null as soon as the closing
        // begins.
        visit.WaitFor(() => StageGame.Open<UIMissionContinuePopup>() == null && !UIUtils.IsCurtainDown, "the way home");
    }

    public override void Dispose()
    {
        // The visit runs on the world and folder of the base class, so it has to end before they
        // do.
        visit.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Uses up the last move and returns with the offer open and ready for a click. The stage must
    /// be in play or on its way there, and it must not be won by that one move, or the wait would
    /// never see an offer.
    /// </summary>
    private void RunOut()
    {
        visit.WaitFor(() => StageGame.IsPlaying, "the player's turn");
        // The last window may still be closing.
        visit.App.StepFor(0.5f);
        // Set when the player's turn has come, so that exactly one input is left to make.
        Stage.SetLimit(1);
        // On some boards there is only a bomb to set off.
        if (Hand.FindMove() is var (from, to))
            Touch.Drag(from, to);
        else
            Stage.CurrentPhaseBoard!.SimulatorInput();
        visit.WaitFor(() => Offer != null, "the moves are used up");
        visit.App.StepFor(0.5f);
    }

    /// <summary>Whether something is seen before the stage after a won one.</summary>
    private bool IsSeen(int won, Func<UIWindowStageReady, Node> part)
    {
        // The stage after the won one is chosen, which is the one the ready window is about.
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, (short)won);
        UserManager.Instance.SetLastSelectStage(StageModeType.Normal, (short)(won + 1));
        UIWindowStageReady ready = UIManager.Instance.OpenModalWindow<UIWindowStageReady>()!;
        visit.App.StepFor(0.5f);
        bool isSeen = part(ready).ActiveInTree;
        ready.Close();
        // Waits until the window has closed, since a test calls this twice and the second look
        // must not meet the first window.
        visit.App.StepFor(0.5f);
        return isSeen;
    }
}
