/*
 * Plays whole stages in a game that each test makes for itself from a fixed seed, so that the same
 * board comes up on each run. Time passes only when a test steps the app, directly or through
 * WaitFor and PlayUntil. Input goes in through clicks on the open windows, through Hand for a
 * swipe and through Touch for a bare finger. The checks then read the managers and windows, which
 * are reached statically and therefore belong to the game now running. A wait for IsPlaying comes
 * before input on the board, because the stage is announced first and settles after each move.
 */
using Game.Puzzle.Goals;
using Game.Puzzle.Pieces.Specials;

namespace Tests.Game.Stage;

/// <summary>Plays the game as a player does: through its windows.</summary>
public class StagePlayTests
{
    /// <summary>
    /// The limit of this stage falls with time and not with moves, which the test with the two
    /// dialogs needs: it never touches the board.
    /// </summary>
    private const short TIME_STAGE = 10008;

    [Fact]
    public void AStageIsPlayedPausedWonAndFollowedByTheNext()
    {
        using StageGame game = new StageGame(seed: 3).Enter();
        game.WaitFor(() => StageGame.IsPlaying, "the first stage begins");
        Assert.Equal(10001, StageGame.Stage.LastSelectedStage);

        // Taken once before the first swipe, so that each move is measured from the same start.
        // With 20 moves the three checks want 19, 18 and 17.
        int limit = StageGame.Stage.CurrentLimit;
        for (int move = 1; move <= 3; move++)
        {
            Hand.Swipe();
            // Stands before the wait, so the move has to be paid for while the board is still
            // busy, not when it has settled.
            Assert.Equal(limit - move, StageGame.Stage.CurrentLimit);
            game.WaitFor(() => StageGame.IsPlaying, "the board settles");
        }

        // Three swipes are three moves exactly. How many matches they make depends on what falls
        // afterwards, so a range has to do.
        Assert.Equal(3, LogManager.GetLogValue().UseLimit);
        Assert.InRange(LogManager.GetLogValue().ThreeMatchCount, 1, 100);
        Assert.NotEmpty(QuestManager.Instance.mBlockConditionData.mBlockData);

        StageGame.Click(UIWindowStageScreen.Instance!, "pause");
        Assert.Equal(StageState.Paused, StageGame.Stage.CurrentStageState);
        // The app is still stepped during the pause, but its clock must stand. Whatever reads Now
        // then sees no time go by, however long the pause lasts.
        double stopped = game.App.Now();
        game.App.Step(100);
        Assert.Equal(stopped, game.App.Now());
        StageGame.Click(StageGame.Open<UIStagePausePopup>()!, "go_on");
        game.WaitFor(() => StageGame.IsPlaying, "play goes on", 2);

        game.PlayUntil(() => StageGame.HasEnded, "the stage ends");
        Assert.True(UserManager.Instance.IsClearStageNormal(10001));
        // The result window exists before it takes a touch, so HasEnded alone is too early for the
        // click.
        game.WaitFor(() => game.IsFree, "the result can be touched");
        StageGame.Click(StageGame.Open<UIWindowGameResult>()!, "next");
        game.App.Step(20);
        StageGame.Click(StageGame.Open<UIWindowStageReady>()!, "start");
        // The number tells the new stage from the one just won, and IsPlaying tells that its board
        // is ready. Either alone could hold too early.
        game.WaitFor(() => StageGame.IsPlaying && StageGame.Stage.LastSelectedStage == 10002, "the next stage begins");
        Assert.True(UIWindowStageScreen.Instance!.mStageHelper!.mSkillItem!.Node.Active);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TheLastMoveStillWinsButNoneAfterIt()
    {
        // The first run keeps the stage's own limit and only finds out how many moves a win takes.
        // It has to be won, as null would throw here. If it took 12, the second run gets 12 and
        // must win with the last one, and the third gets 11 and must lose. This rests on the seed
        // giving the same game each time.
        int needed = Play(moves: null)!.Value;

        Assert.Equal(needed, Play(needed));
        Assert.Null(Play(needed - 1));

        // The same game each time. None when it was lost, else the moves that it took.
        static int? Play(int? moves)
        {
            using StageGame game = new(seed: 3, stage: 10001);
            game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
            PuzzleStageManager stage = StageGame.Stage;
            int limit = moves ?? stage.CurrentLimit;
            // Takes a difference, not a new limit. For 12 moves in a stage that gives 20 it passes
            // -8, and in the first run 0.
            stage.SkillAddTurn(limit - stage.CurrentLimit, finishCallBack: null);
            int left = limit;
            game.PlayUntil(() =>
            {
                // Read only during the player's turn, so the value stays at what he had before his
                // final move, whatever happens to the limit once the stage ends. That move is
                // added again below: with a limit of 20 and 9 left at the last turn, 20 - 9 + 1
                // gives 12.
                left = StageGame.IsPlaying ? stage.CurrentLimit : left;
                return StageGame.HasEnded;
            }, "the stage ends");
            return UserManager.Instance.IsClearStageNormal(10001) ? limit - left + 1 : null;
        }
    }

    /// <summary>The last explosions still bring theirs, but the board above which they float is gone.</summary>
    [Fact]
    public void PointsOfSkippedFireworksLieBelowThePictureThatFollows()
    {
        using StageGame game = new(seed: 3, stage: 10001);
        game.PlayUntil(() => StageGame.Stage.CurrentPhaseBoard?.CurrentlyAwarding() == true, "the fireworks begin");
        UIWindowStageScreen screen = UIWindowStageScreen.Instance!;
        Panel points = StageGame.Open<UIWindowStageText>()!.mPanel!;
        // Checked before the skip as well, so that the opposite order afterwards is a change and
        // not how the windows lay from the start.
        Assert.True(points.Order > screen.mPanel!.Order);

        game.WaitFor(() => StageGame.Open<UIStageAwardPopup>() == null, "their notice has gone");
        StageGame.Click(screen, "skip");
        Assert.True(points.Order < screen.mPanel.Order);
    }

    [Fact]
    public void AWonStageCountsAlthoughTheWindowClosesDuringTheFireworks()
    {
        using StageGame game = new(seed: 3, stage: 10001);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        game.PlayUntil(() => StageGame.Stage.IsGoalsComplete(), "the last goal is reached");
        // Both are noted before quitting. Moves have to be left over, or there would be nothing to
        // pay and the score would have no reason to rise.
        int left = StageGame.Stage.CurrentLimit, score = StageGame.Stage.CurrentScore.score;

        // No step follows, so the stage has to be finished, paid and recorded before Raise
        // returns.
        game.App.Quitting.Raise();

        Assert.True(UserManager.Instance.IsClearStageNormal(10001));
        Assert.True(left > 0 && LocalModeManager.Instance.ListLocal[^1].endData!.starScore > score, "the moves left over are paid");
        // A record to resume from would let the player finish the same stage a second time after
        // the next start.
        Assert.False(CrashPuzzleDataManager.Instance.LoadJsonCrashStageManager(), "it is won only once");
    }

    [Fact]
    public void AStageThatWaitsForItsPlayerAllocatesNothing()
    {
        using StageGame game = new StageGame(seed: 3).Enter();
        game.WaitFor(() => StageGame.IsPlaying, "the first stage begins");
        game.App.Step(50);

        // A helper's glance or a hint may fall into one stretch, but not into all of them.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(_ => Allocated()));

        // Returns the bytes that 20 steps allocate on the calling thread. The smallest of five
        // such stretches must be 0: a single quiet one is enough, while anything that allocates in
        // every step would show in all five.
        long Allocated()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.App.Step(20);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Fact]
    public void AStageGoesOnWhenTheLastWindowThatStopsItHasGone()
    {
        using StageGame game = new(seed: 1, TIME_STAGE);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        int seconds = StageGame.Stage.CurrentLimit;

        UIWindowDialogCommon first = UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, "first")!;
        UIWindowDialogCommon second = UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, "second")!;
        // The 300 steps under the two windows must cost nothing. Further down, 110 steps without a
        // window cost two seconds, so a clock that ran on would show.
        game.App.Step(200);
        second.Close();
        game.App.Step(100);
        Assert.Equal((StageState.Paused, seconds), (StageGame.Stage.CurrentStageState, StageGame.Stage.CurrentLimit));

        first.Close();
        // Checked without a step between: closing the last window itself sets the stage going.
        Assert.Equal(StageState.Started, StageGame.Stage.CurrentStageState);
        game.App.Step(110);
        Assert.Equal(seconds - 2, StageGame.Stage.CurrentLimit);
    }

    [Fact]
    public void AStageThatCannotBePlayedSaysSoAndLeadsBack()
    {
        using StageGame game = new(seed: 1, stage: 9999);
        game.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() != null, "the message comes");
        game.App.Step(30);
        StageGame.Click(StageGame.Open<UIWindowDialogCommon>()!, "confirm");
        // The scene changes before the lobby can be touched, so both are waited for.
        game.WaitFor(() => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LobbyScene && game.IsFree, "the lobby opens");
    }

    [Fact]
    public void APieceIsLetGoOfWhenTheFingerLeavesItDuringAPause()
    {
        using StageGame game = new(seed: 3, stage: 10001);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        game.App.Step(20);
        int limit = StageGame.Stage.CurrentLimit;
        (Vector2 from, Vector2 to) = Hand.FindMove()!.Value;

        Touch.Hold(from);
        Touch.Back();
        game.App.Step(20);
        // The finger is lifted while the pause is open. Had the board missed that, the later
        // movement to the neighbour would finish the swipe and the limit would fall by one.
        Touch.Release(from);
        StageGame.Click(StageGame.Open<UIStagePausePopup>()!, "go_on");
        game.WaitFor(() => StageGame.IsPlaying, "play goes on");
        Touch.MoveTo(to);
        game.App.Step(50);

        Assert.Equal(limit, StageGame.Stage.CurrentLimit);
    }

    [Fact]
    public void AGoalCountsItsPiecesWhenTheyLand()
    {
        using StageGame game = new(seed: 3, stage: 10001);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        UIGoalElement[] goals = [.. UIWindowStageScreen.Instance!.mMissionGroup!.Node.GetAll<UIGoalElement>()];

        Hand.Swipe();
        // Looks at the score, which counts a piece as soon as it is collected. The label follows
        // later, and the gap between the two is what is tested.
        game.WaitFor(() => goals.Any(goal => Collected(goal) > 0), "something is collected");
        UIGoalElement first = goals.First(goal => Collected(goal) > 0);
        int wanted = ((CollectBlockGoal)first.CurrentGoal!).totalCount;
        game.App.Step();
        // With 20 wanted and 3 collected the label still reads 20 here, and 17 once the pieces
        // have landed.
        Assert.Equal($"{wanted}", first.amountText!.Text);

        game.WaitFor(() => StageGame.IsPlaying, "the board settles");
        game.App.StepFor(3);
        Assert.Equal($"{wanted - Collected(first)}", first.amountText.Text);

        // Gives 0 for a goal of another kind, so such a goal is never picked above and the cast to
        // CollectBlockGoal holds.
        static int Collected(UIGoalElement goal) => goal.CurrentGoal is CollectBlockGoal { collect: var piece, isBase: var isBase }
            ? StageGame.Stage.CurrentScore.GetTotalCollectBlockAmount(piece, isBase)
            : 0;
    }

    [Fact]
    public void ATappedRocketAnswersAtOnce()
    {
        using StageGame game = new(seed: 3, stage: 10002);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        game.App.Step(20);
        SpecialBomb rocket = StageGame.Stage.CurrentPhaseBoard!.CenterLayer.OfType<SpecialBomb>().First();

        Touch.Tap(rocket.Node.WorldPosition);
        game.App.Step();

        // One step after the tap the rocket must have left its idle state. The explosion may come
        // later, but within ten more steps.
        Assert.Equal("Blast", rocket.Animator!.State);
        game.App.Step(10);
        Assert.StartsWith("Explosion", rocket.Animator.State);
    }

    [Fact]
    public void ATapSkipsTheAnnouncement()
    {
        using StageGame game = new StageGame(seed: 3).Enter();
        game.WaitFor(() => StageGame.Open<UIMissionAlarmPopup>()?.mPanel?.IsVisible == true, "the goals are announced");
        Assert.False(UIUtils.IsCurtainDown, "Nobody can read it yet.");
        game.App.Step(10);
        StageGame.Click(StageGame.Open<UIMissionAlarmPopup>()!, "skip");
        // The short limit is the point: an announcement that ran on in spite of the tap would miss
        // it.
        game.WaitFor(() => StageGame.IsPlaying, "play begins", 0.9f);
        // Play has to last, too. A skipped announcement that still came to its own end could stop
        // the stage again.
        game.App.Step(100);
        Assert.True(StageGame.IsPlaying, game.Describe());
    }

    [Fact]
    public void WhoeverRunsOutOfMovesReadsWhatAllBoardsStillWant()
    {
        const short THREE_BOARDS = 10060;
        using StageGame game = new(seed: 7, THREE_BOARDS);
        game.WaitFor(() => StageGame.IsPlaying, "play begins");
        StageGame.Stage.SetLimit(1);
        game.PlayUntil(() => StageGame.HasEnded, "the moves are used up");
        // The stage is lost on its first board, yet the window must have one active entry for each
        // goal of all its boards, not only for those of the board in view.
        Assert.Equal(
            StageGame.Stage.CurrentScroller!.GetPhaseTotalGoalList().Count,
            StageGame.Open<UIMissionContinuePopup>()!.mNear.Count(goal => goal.Node.Active));
    }
}
