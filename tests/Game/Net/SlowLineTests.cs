using Bench;
using Desktop;
using Server;
using Tests.Game.Account;

namespace Tests.Game.Net;

/// <summary>Each answer takes six seconds.</summary>
public sealed class SlowLineTests : WorldTest
{
    private const float LAG = 6;

    private readonly List<string> asked = [];

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void OnTheWayToTheLobbyNothingIsAskedTwice(bool isKnown, bool beginsAlone)
    {
        if (isKnown)
        {
            using Visit before = new(world, folder);
            before.GoToLobby();
        }
        using Visit visit = new(world, folder, Listen);
        if (beginsAlone)
        {
            visit.App.Http.IsCut = true;
            visit.GoToLobbyAlone();
            visit.App.Http.IsCut = false;
            LocalModeManager.Instance.OnClickOffline(callbackOnline: null, isAsk: false);
            visit.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
        }
        visit.GoToLobby();
        // On a busy machine, the last question may not have left yet.
        visit.App.Http.AwaitAnswers();

        Assert.Equal(asked.Distinct(), asked);
        Assert.Equal(UserManager.Instance.GetUserKey() != 0, asked.Contains("/v1/api/user/lobby"));
    }

    /// <summary>Whoever waits for an answer himself sees so, whatever is on its way before it.</summary>
    [Fact]
    public void ThePlayerGoesOnWhileTheRestIsTold()
    {
        using (Visit before = new(world, folder, () => Visit.RememberWins(10)))
            before.GoToLobby();
        using Visit visit = new(world, folder, Listen);
        visit.GoToLobby();
        Assert.Equal((false, false), (WebManager.Instance.HasAnswers, UIIndicator.Instance.IsShown));

        UIUtils.CreateFriendUI();
        Assert.True(UIIndicator.Instance.IsShown);
        visit.WaitFor(() => Visit.Open<UIWindowFriend>() != null, "the friends");
        visit.WaitFor(() => WebManager.Instance.HasAnswers, "the rest");
        Assert.False(UIIndicator.Instance.IsShown);
    }

    [Fact]
    public void WhoeverHasAskedForNothingReadsOfNoLostAnswer()
    {
        using Visit visit = new(world, folder) { BreaksAt = "api/floor/submission/all" };
        visit.GoToLobby();
        visit.App.StepFor(5);
        Assert.Equal((true, null), (WebManager.Instance.HasAnswers, Visit.Open<UINetworkErrorPopup>()));
    }

    [Fact]
    public void AfterAStageNobodyWaitsInTheDark()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        visit.EnterStage();
        visit.WinStage();
        visit.App.Http.Slowness = LAG;
        visit.Click(Visit.Open<UIWindowGameResult>()!, "home");
        visit.App.StepFor(4);
        Assert.Equal((true, false), (UIWindowSceneLoading.IsOpen, UIFade.IsFadeStateEnd(Fade.Out)));
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
    }

    /// <summary>A new day has begun. Its first answer says that he has signed in elsewhere, and the next is still on its way.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(5.5f)]
    public void WhoeverIsLedOutMeanwhileFindsHisTitle(float reading)
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        visit.EnterStage();
        visit.WinStage();
        new Visitor(world, SystemManager.DeviceID).SignIn();
        UserManager.Instance.SetAttendNextTime(0);
        visit.App.Http.Slowness = LAG;
        visit.Click(Visit.Open<UIWindowGameResult>()!, "home");
        visit.WaitFor(() => Visit.Open<UIWindowDialogCommon>() != null, "the news");
        visit.App.StepFor(reading);
        visit.Click(Visit.Open<UIWindowDialogCommon>()!, "confirm");
        visit.WaitFor(() => visit.Title != null, "the title", seconds: 3);
        visit.App.StepFor(LAG);
        Assert.False(LocalModeManager.IsLocal);
    }

    [Fact]
    public void AHammerOfTheLastSecondComesDown()
    {
        const int RACE = 8;
        using Visit visit = new(world, folder, () => Visit.RememberWins(RACE - 1));
        visit.GoToLobby();
        visit.EnterStage();
        PuzzleStageManager stage = PuzzleStageManager.Instance;
        visit.WaitFor(() => stage.IsPlayersTurn, "the race");
        stage.SkillAddTurn(1 - stage.CurrentLimit, finishCallBack: null);
        visit.App.Http.Slowness = LAG;
        SkillManager.Instance.UseSkillItem();
        stage.CurrentBoosterState!.OnInput(SkillAim.Find(stage.CurrentPhaseBoard!, stage.CurrentBoosterState));
        stage.CurrentBoosterState.Fire();
        visit.WaitFor(() => stage.CurrentScore.score > 0, "the blow");
    }

    /// <summary>The town has told where its files are, and then nothing comes any more.</summary>
    [Fact]
    public void AFileThatNeverComesCanBeAskedForAgain()
    {
        using Visit visit = new(world, folder, Listen);
        visit.WaitFor(() => visit.Title != null, "the title");
        visit.Click(visit.Title!, "play");
        visit.WaitFor(() => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.PatchScene, "the files");
        visit.App.Http.Slowness = 10_000;
        visit.WaitFor(() => Visit.Open<UINetworkErrorPopup>() != null, "the news");
        visit.App.Http.Slowness = 0;
        visit.App.StepFor(1);
        visit.Click(Visit.Open<UINetworkErrorPopup>()!, "again");
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
    }

    private void Listen()
    {
        App.Current.Http.Slowness = LAG;
        App.Current.Http.Route(GameConfiguration.HOME, new Recorder(new WorldTransport(world), asked));
    }

    private sealed class Recorder(WorldTransport world, List<string> asked) : IHttpTransport
    {
        public Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
        {
            lock (asked)
                asked.Add(call.Address.AbsolutePath);
            return world.Send(call, progress, abort);
        }
    }
}
