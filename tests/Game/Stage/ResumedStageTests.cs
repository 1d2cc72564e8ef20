using Game.Tools;
using Server.Events;
using Tests.Game.Account;
using Tests.Server;

namespace Tests.Game.Stage;

/// <summary>A stage that was cut off goes on as long as there is one: a challenge for its season, a guest for his day.</summary>
public sealed class ResumedStageTests : WorldTest
{
    private const int HOUR = 3600;

    public ResumedStageTests()
    {
        clock.Now = DateTimeOffset.FromUnixTimeSeconds(Calendar.WeekOf(clock.Now.ToUnixTimeSeconds()).End - HOUR);
    }

    private static PuzzleStageManager Stage => PuzzleStageManager.Instance;

    [Fact]
    public void ItGoesOnWhereItStopped()
    {
        (short stage, int score) = PlayAndLeave();
        using Visit visit = Return();
        visit.WaitFor(() => StageGame.IsPlaying, "play goes on");
        Assert.Equal((StageModeType.Challenge, stage, score), (Stage.LastStageType, Stage.LastSelectedStage, Stage.CurrentScore.score));
        Assert.Empty(clock.Problems);

        // Its goals and its score have a ground like those of any other stage.
        UIWindowStageScreen screen = UIWindowStageScreen.Instance!;
        Assert.True(screen.Node.FindChildRecursively("usual")!.ActiveInTree);
        Assert.Contains(screen.mScoreProgress!.mChallengeImages, star => star.Node.ActiveInTree);
    }

    [Fact]
    public void SoDoesAStageWithAGuest()
    {
        int score;
        int helper;
        using (Visit visit = PlayWithGuest())
        {
            score = Move(visit);
            helper = UserManager.Instance.GetHelper(StageModeType.Special, Stage.LastSelectedStage)!.mIndex;
        }
        using Visit next = Return();
        next.WaitFor(() => StageGame.IsPlaying, "play goes on");
        Assert.Equal((StageModeType.Special, score), (Stage.LastStageType, Stage.CurrentScore.score));
        Assert.Equal(GameTableManager.GetNullableData<CharacterTable>(helper)!.Value.skill, SkillManager.Instance.GetSkillIndex());
    }

    [Fact]
    public void AWinWithAGuestCountsAlthoughTheWindowClosesDuringTheFireworks()
    {
        short stage;
        using (Visit visit = PlayWithGuest())
        {
            PlayToTheFireworks(visit);
            stage = Stage.LastSelectedStage;
            visit.App.Quitting.Raise();
        }
        using Visit next = Return();
        next.WaitFor(() => StageGame.Open<UIWindowGameResult>() != null, "the result");
        Assert.InRange(UserManager.Instance.GetSpecialGradeData(stage), 1, 3);
    }

    [Fact]
    public void AWonErrandCountsAlthoughThePowerGoesDuringTheFireworks()
    {
        int errand;
        using (Visit visit = WinErrand())
            errand = LobbyBGManager.Instance.mLastSubMissionID;
        using Visit next = new(world, folder);
        next.GoToLobby();
        Assert.True(HasStars(errand));
        Assert.Empty(clock.Problems);
    }

    [Fact]
    public void AWonErrandCountsAlthoughThePlayerLeftItWithoutAnAnswer()
    {
        using Visit visit = WinErrand();
        int errand = LobbyBGManager.Instance.mLastSubMissionID;
        LeaveWithoutAnswer(visit);
        visit.WaitFor(() => HasStars(errand), "its stars");
        Assert.Empty(LocalModeManager.Instance.ListLocal);
    }

    [Fact]
    public void SoDoesAWinWithAGuest()
    {
        using Visit visit = PlayWithGuest();
        PlayToTheFireworks(visit);
        short stage = Stage.LastSelectedStage;
        LeaveWithoutAnswer(visit);
        visit.WaitFor(() => UserManager.Instance.GetSpecialGradeData(stage) > 0, "its stars");
        Assert.Empty(LocalModeManager.Instance.ListLocal);
    }

    [Fact]
    public void AfterTheSeasonNothingIsLeftOfIt()
    {
        PlayAndLeave();
        clock.Pass(HOUR + 1);
        using Visit visit = Return();
        visit.WaitFor(() => StageGame.Open<UIWindowToast>() != null, "an explanation");
        visit.WaitFor(() => visit.Lobby != null, "the lobby again");
        Assert.False(CrashPuzzleDataManager.Instance.LoadJsonCrashStageManager());
    }

    [Fact]
    public void YesterdaysGuestHasLeft()
    {
        using (Visit visit = PlayWithGuest())
            Move(visit);
        clock.Pass(24 * HOUR);
        using Visit next = new(world, folder);
        next.GoToLobby();
        Assert.False(CrashPuzzleDataManager.Instance.LoadJsonCrashStageManager());
    }

    /// <summary>The line breaks as a won stage ends. The player doesn't wait for it, and then it is there again.</summary>
    private static void LeaveWithoutAnswer(Visit visit)
    {
        visit.IsCut = true;
        visit.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() is { mIsClose: false }, "the question whether to try again", seconds: 600);
        visit.App.StepFor(1);
        visit.IsCut = false;
        StageGame.Open<UIWindowDialogCommon>()!.OnClose();
    }

    /// <summary>With all its stars an errand is done, and gone.</summary>
    private static bool HasStars(int errand) => LobbyBGManager.Instance.GetSubMissionData(errand) is null or { done: > 0 };

    private Visit WinErrand()
    {
        Visit visit = new(world, folder, () => Visit.RememberWins(20));
        visit.GoToLobby();
        LobbyBGManager.Instance.OnClickSubMission(LobbyBGManager.Instance.GetCurSubMissionId());
        visit.WaitFor(() => StageGame.Open<UIWindowStageReady>() != null, "the stage of the errand");
        visit.App.StepFor(0.5f);
        StageGame.Open<UIWindowStageReady>()!.OnStageStart();
        PlayToTheFireworks(visit);
        return visit;
    }

    private static void PlayToTheFireworks(Visit visit)
    {
        AutoPlayer player = new Node("player", visit.App.Root) { Kept = true }.Add<AutoPlayer>();
        visit.WaitFor(() => Stage.CurrentPhaseBoard?.CurrentlyAwarding() == true, "the fireworks", seconds: 600);
        player.Enabled = false;
    }

    private Visit PlayWithGuest()
    {
        Visit visit = new(world, folder, () => Visit.RememberWins(20));
        visit.GoToLobby();
        visit.Lobby!.OnSpecialStage();
        visit.WaitFor(() => StageGame.Open<UISpecialStageReady>() != null, "the guests");
        visit.App.StepFor(0.5f);
        StageGame.Open<UISpecialStageReady>()!.OnStageStart();
        return visit;
    }

    /// <summary>Makes a move in the next stage of the season; then the power goes.</summary>
    private (short Stage, int Score) PlayAndLeave()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        bool isKnown = false;
        WebManager.Instance.RequestChallengeLobby(reply => isKnown = reply.success);
        visit.WaitFor(() => isKnown, "the season");
        visit.Lobby!.GameStartCallBack(StageModeType.Challenge, UserManager.Instance.GetChallengeStep());
        visit.App.StepFor(0.5f);
        visit.Click(StageGame.Open<UIWindowStageReady>()!, "start");
        int score = Move(visit);
        return (Stage.LastSelectedStage, score);
    }

    private static int Move(Visit visit)
    {
        visit.WaitFor(() => StageGame.IsPlaying, "the player's turn");
        (Vector2 from, Vector2 to) = Hand.FindMove()!.Value;
        Touch.Drag(from, to);
        visit.WaitFor(() => StageGame.IsPlaying && Stage.CurrentScore.score > 0, "the board settles");
        visit.App.StepFor(0.2f);
        return Stage.CurrentScore.score;
    }

    private Visit Return()
    {
        Visit visit = new(world, folder);
        visit.WaitFor(() =>
        {
            // News and offers of the day come first.
            if (!UIUtils.IsCurtainDown && UIManager.Instance.GetTopUI() is { mIsClose: false } and not (UIWindowLobby or UIWindowDialogCommon))
                Touch.Back();
            return StageGame.Open<UIWindowDialogCommon>() is { mIsClose: false };
        }, "the question");
        visit.App.StepFor(0.5f);
        StageGame.Open<UIWindowDialogCommon>()!.OnConfirmClick();
        return visit;
    }
}
