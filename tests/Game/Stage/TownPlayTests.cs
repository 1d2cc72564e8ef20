/*
 * Plays against a real server and checks that game and town agree, above all when replies are lost
 * or the line is cut. Many tests use two visits to the same world and folder: the first does
 * something and is closed, the second signs in anew and shows what was kept. The line breaks in
 * several ways: IsCut, BreaksAt and LostAnswers on the visit, or a DeafLine routed in its place,
 * which lets the town act but loses its reply. An outdated session is made by setting a wrong id,
 * which the next request runs into.
 */
using Desktop;
using Game.Tools;
using Server;
using Tests.Game.Account;
using Tests.Game.Net;

namespace Tests.Game.Stage;

/// <summary>Plays through the real windows with a real server behind them. What the player has is what the town's books say.</summary>
public sealed class TownPlayTests : WorldTest
{
    /// <summary>
    /// All that a stage can pay, as one line of text, so that a single comparison finds whatever
    /// was paid twice or lost.
    /// </summary>
    private static string Purse => string.Join(' ', ((GoodsType[])[GoodsType.Heart, GoodsType.Gold, GoodsType.Diamond])
        .Select(goods => $"{goods} {InventoryManager.Instance.GetGoodsQuantity(goods)}"))
        + $" Star {LobbyBGManager.Instance.mStar} Stage {UserManager.Instance.GetBestStageNormal()}"
        + $" Grades {string.Join(',', UserManager.Instance.GetClearStageList().Values.Select(stage => stage.mGrade))}";

    /// <param name="lost">The request whose reply is lost, though the town has heard it; both are when its repetition is lost as well.</param>
    [Theory]
    [InlineData("", 0)]
    [InlineData("api/stage/start", 1)]
    [InlineData("api/stage/end", 1)]
    [InlineData("api/stage/end", 2)]
    public void NothingIsPaidTwiceAndNothingIsLost(string lost, int times)
    {
        string left;
        using (Visit visit = new(world, folder))
        {
            visit.GoToLobby();
            // Put in place only after the lobby is reached, so signing in has its usual line.
            visit.App.Http.Route(GameConfiguration.HOME, new DeafLine(new WorldTransport(world), lost, times));
            new Node("player", visit.App.Root) { Kept = true }.Add<AutoPlayer>();
            visit.EnterStage();
            visit.WaitFor(() =>
            {
                // Asked again at each look, because a lost reply may bring this window up at any
                // time and play would stand still behind it.
                StageGame.Open<UIWindowDialogOffline>()?.OnConfirmClick();
                return UserManager.Instance.GetClearStage(10002) != null;
            }, "two stages are won", seconds: 600);
            // Stops the player first. Another stage begun now would change the purse between the
            // two readings.
            visit.App.First<AutoPlayer>()!.Enabled = false;
            // The result alone isn't enough: a request still in the queue would reach the town
            // after the purse was noted, or not at all.
            visit.WaitFor(() => PuzzleStageManager.Instance.HasResult && !WebManager.Instance.IsExistReqQueue(), "the result");
            // Reached when the repetition was lost as well and the game went on alone. What was
            // played then has to be handed over before the visits can be compared.
            if (LocalModeManager.IsLocal)
            {
                LocalModeManager.Instance.OnClickOffline(callbackOnline: null, isAsk: false);
                visit.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
            }
            left = Purse;
        }
        using Visit next = new(world, folder);
        next.GoToLobby();
        // The second visit has only what it is told at sign-in. A stage end that was booked twice,
        // or not at all, makes the two lines differ.
        Assert.Equal(left, Purse);
    }

    [Fact]
    public void WithThePlugPulledTheGameGoesOn()
    {
        // The callback cuts the line as the visit is set up, so the town isn't heard even once.
        using (Visit visit = new(world, folder, () => App.Current.Http.IsCut = true))
        {
            visit.GoToLobbyAlone();
            new Node("player", visit.App.Root) { Kept = true }.Add<AutoPlayer>();
            visit.EnterStage();
            visit.WaitFor(() => UserManager.Instance.GetClearStage(10001) != null, "a stage is won", seconds: 600);
            visit.App.Step();
        }
        using Visit next = new(world, folder);
        next.GoToLobby();
        // This visit has a line again, and the progress made alone must have come through.
        Assert.Equal(10002, UserManager.Instance.GetBestStageNormal());
    }

    /// <summary>Away from the two roads, only the town lets a player in.</summary>
    [Fact]
    public void WhoeverCantBeginWithoutTheTownReadsWhyAndCanTryAgain()
    {
        using (Visit first = new(world, folder, () => Visit.RememberWins(20)))
        {
            // Leaves a guest's stage unfinished when the visit is closed. The second visit finds
            // it as an interrupted stage.
            first.GoToLobby();
            first.Click(first.Lobby!, "guests");
            first.WaitFor(() => StageGame.Open<UISpecialStageReady>() != null, "the guests");
            first.App.StepFor(0.5f);
            first.Click(StageGame.Open<UISpecialStageReady>()!, "usual");
            first.WaitFor(() => StageGame.IsPlaying, "a guest's stage");
        }
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        // Three ways to begin are tried with the line cut: resuming, a challenge, and starting
        // over after a loss. Each must end with the reason on the screen.
        Begin(GoOn);
        UIWindowLobby.mInst!.GameStartCallBack(StageModeType.Challenge, 1);
        visit.App.StepFor(0.5f);
        Begin(StageGame.Open<UIWindowStageReady>()!.OnStageStart);
        StageGame.Open<UIWindowStageReady>()!.Close();

        // The same resumption again, now with a line. It works only if the failed attempt above
        // has kept the record.
        GoOn();
        visit.WaitFor(() => StageGame.IsPlaying, "the same stage");
        UIMissionContinuePopup.Open(0);
        visit.App.StepFor(1);
        Begin(StageGame.Open<UIMissionContinuePopup>()!.OnStageRestart);

        void GoOn()
        {
            // Loading the record is part of the check: false would mean that nothing is left to
            // resume.
            Assert.True(CrashPuzzleDataManager.Instance.LoadJsonCrashStageManager());
            var question = (UIWindowDialogCommon)UIWindowLobby.mInst!.ShowCrashStageContinePopup()!;
            visit.App.StepFor(1);
            question.OnConfirmClick();
        }

        void Begin(Action start)
        {
            // The line is cut only from the start until the reason is shown. It is back before the
            // popup closes, so whatever is asked for next is answered.
            visit.IsCut = true;
            start();
            visit.WaitFor(() => StageGame.Open<UINetworkErrorPopup>() != null, "the reason");
            visit.IsCut = false;
            StageGame.Open<UINetworkErrorPopup>()!.Close();
            visit.App.StepFor(1);
        }
    }

    [Fact]
    public void AnOldSessionIsRenewedWithoutAWord()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        UserManager.Instance.SetSessionId("lapsed");
        List<string> ends = [];

        // Both requests go out with the lapsed session before either is answered. Each has to be
        // repeated under the new one.
        WebManager.Instance.RequestUserMemo("Hello", reply => ends.Add($"memo {reply.code}"));
        WebManager.Instance.RequestUserAvatar(190, reply => ends.Add($"avatar {reply.code}"));
        visit.WaitFor(() => ends.Count == 2, "both answers");
        // Leaves time for a surplus answer. A callback called twice would make the list longer
        // than two.
        visit.App.StepFor(2);

        Assert.Equal(["memo 0", "avatar 0"], ends);
        Assert.Equal(("Hello", (short)190), (UserManager.Instance.GetUserMemo(), UserManager.Instance.GetAvatar()));
    }

    /// <summary>Where the line breaks while a new session is made.</summary>
    [Theory]
    [InlineData("api/account/find")]
    [InlineData("api/account/login")]
    [InlineData("production")]
    public void OneWindowTellsThatNobodyAnswers(string request)
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        // Else the town's page needn't be asked for again.
        visit.App.StepFor(60);
        UserManager.Instance.SetSessionId("lapsed");
        // One request on the way to a new session fails, a different one in each case. The player
        // must read the same single message every time.
        visit.BreaksAt = request;

        UIUtils.CreateFriendUI();
        visit.WaitFor(() => StageGame.Open<UINetworkErrorPopup>() != null, "the news");
        visit.App.StepFor(2);

        Assert.Null(StageGame.Open<UIWindowDialogCommon>());
    }

    /// <summary>A town that always calls the session wrong gets no endless conversation.</summary>
    [Fact]
    public void ASessionIsRenewedOnlyOnce()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        // Calls the session wrong however often it is asked, so a game that renewed it each time
        // would never come to an end.
        DeafLine line = new(new WorldTransport(world), "api/user/memo", int.MaxValue) { Says = ResponseError.SESSION_WRONG };
        visit.App.Http.Route(GameConfiguration.HOME, line);
        List<int> ends = [];

        WebManager.Instance.RequestUserMemo("Hello", reply => ends.Add(reply.code));
        visit.WaitFor(() => ends.Count > 0, "the answer");
        visit.App.StepFor(5);

        // One end only, and with the code for no reply. The town's own complaint about the session
        // isn't passed on.
        Assert.Equal([RSCallBackData.NO_REPLY], ends);
    }

    /// <summary>Whoever missed an answer is told everything anew, by one login. Nobody knocks forever at a closed door.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(int.MaxValue)]
    public void WhatWasMissedIsAskedForOnce(int refusals)
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        // The first answer and that of the repetition, so the request ends unanswered and the game
        // knows that it has missed something.
        visit.LostAnswers = 2;
        int answers = 0;
        WebManager.Instance.RequestUserAvatar(190, _ => answers++);
        visit.WaitFor(() => answers == 1, "the end of the waiting");
        // Routed after the loss, so it counts only the logins that follow. With 0 refusals the
        // login succeeds, with the largest number it is refused each time.
        DeafLine line = new(new WorldTransport(world), "api/account/login", refusals) { Says = ResponseError.NOT_ALLOWED_ACCESS };
        visit.App.Http.Route(GameConfiguration.HOME, line);

        UserManager.Instance.SetSessionId("lapsed");
        WebManager.Instance.RequestUserMemo("Hello", _ => answers++);
        visit.WaitFor(() => answers == 2, "the answer");
        visit.App.StepFor(10);

        // The lapsed session and the missed answer both call for a login and must share one. Ten
        // seconds have passed, so a game that kept trying would have been counted more than once.
        Assert.Equal(1, line.Calls);
    }

    /// <summary>Whether he has an account yet, and at what the line breaks once more.</summary>
    [Theory]
    [InlineData(true, "production")]
    [InlineData(true, "api/account/login")]
    [InlineData(true, "api/user/lobby")]
    [InlineData(false, "production")]
    [InlineData(false, "api/account/find")]
    [InlineData(false, "api/account/device")]
    public void WhoeverIsCutOffOnHisWayBackReadsSoAndCanTryAgain(bool hasAccount, string request)
    {
        using Visit visit = new(world, folder, isCut: !hasAccount);
        // Both branches end in the lobby and in local mode: one with an account that the town
        // knows, the other without, as the line was cut from the start.
        if (hasAccount)
        {
            visit.GoToLobby();
            LocalModeManager.Instance.SetLocalMode();
        }
        else
            visit.GoToLobbyAlone();
        visit.IsCut = false;
        visit.BreaksAt = request;

        LocalModeManager.Instance.OnClickOffline(callbackOnline: null, isAsk: false);
        visit.WaitFor(() => StageGame.Open<UINetworkErrorPopup>() != null, "the news");
        visit.App.StepFor(1);
        // A way back that fails halfway must leave the player where he was, still able to play
        // alone.
        Assert.True(LocalModeManager.IsLocal);

        visit.IsCut = false;
        visit.Click(StageGame.Open<UINetworkErrorPopup>()!, "again");
        visit.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
    }

    /// <summary>His session ran out while the tables were still being read, as after a long sleep of his computer.</summary>
    [Fact]
    public void WhoeverIsSignedInAgainOnTheWayToTheLobbyHasAllThatIsHis()
    {
        using Visit visit = new(world, folder);
        visit.WaitFor(() => visit.Title != null, "the title");
        visit.Click(visit.Title!, "play");
        // The session has to lapse in this scene, between the title and the lobby, while loading
        // is under way.
        visit.WaitFor(() => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.PatchScene, "the way to the lobby");
        UserManager.Instance.SetSessionId("lapsed");
        // Its answer is of no interest. It only makes the game notice the wrong session and sign
        // in again.
        WebManager.Instance.RequestUserMemo("Hello", callback: null);
        visit.GoToLobby();

        // Comes out right only if what the town told at the second sign-in is still there when the
        // lobby opens.
        Assert.Equal(3, InventoryManager.Instance.GeSpecialItemCount((int)GoodsType.ItemToyHammer));
    }

    /// <summary>A new session is made, and the line breaks before the town is told. What is built meanwhile stands in its books all the same.</summary>
    [Fact]
    public void ARepairInATownThatIsntToldYetIsPaid()
    {
        using (Visit visit = new(world, folder, () => Visit.RememberWins(10)))
        {
            visit.GoToLobby();
            // No step may be bought automatically, or the one below wouldn't be the only one.
            LobbyBGManager.Instance.IsSelectedAutoBuying = false;
            // Loses the request and its repetition, so the new session stands but the town's state
            // never arrives.
            visit.App.Http.Route(GameConfiguration.HOME, new DeafLine(new WorldTransport(world), "api/user/lobby", times: 2));
            UserManager.Instance.SetSessionId("lapsed");
            bool hasAnswer = false;
            WebManager.Instance.RequestUserMemo("Hello", _ => hasAnswer = true);
            visit.WaitFor(() => hasAnswer, "the end of the waiting");
            // The state in between that is to be tested: signed in and not playing alone, yet
            // without word of the town.
            Assert.Equal((false, false), (LobbyBGManager.Instance.mIsReceived, LocalModeManager.IsLocal));

            bool? isPaid = null;
            UIWindowMapDeco.BuyStep(paid => isPaid = paid);
            // Paid and finished are two things. The work is still shown for a while after the
            // answer.
            visit.WaitFor(() => isPaid != null && !LobbyBGManager.Instance.IsDirectingBuyStep, "the end of the work");
            Assert.True(isPaid);
        }
        using Visit next = new(world, folder);
        next.GoToLobby();
        // Read by a new visit, so step and stars come from the books: one step done, and its price
        // taken once.
        Assert.Equal((29, 1), (LobbyBGManager.Instance.mStar, LobbyBGManager.Instance.mStep));
    }

    /// <summary>The town hears everything, but some of what it says is lost.</summary>
    private sealed class DeafLine(WorldTransport world, string lost, int times) : IHttpTransport
    {
        /// <summary>
        /// How many replies are still to be lost. With 2, the first and second are lost and the
        /// third gets through.
        /// </summary>
        private int left = times;

        /// <summary>How often it carried the request that is lost.</summary>
        public int Calls { get; private set; }

        /// <summary>What it says in place of a lost reply; 0 for nothing.</summary>
        public ResponseError Says { get; init; }

        /// <summary>
        /// Sends the call on first and decides afterwards, so the town has acted and booked even
        /// when the game hears nothing. Losing the request before sending would be the harmless
        /// case, as a repetition could then do no damage.
        /// </summary>
        public async Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
        {
            HttpReply reply = await world.Send(call, progress, abort);
            // Compares the end of the path, so any other request passes untouched and uncounted.
            if (lost == "" || !call.Address.AbsolutePath.EndsWith(lost))
                return reply;
            Calls++;
            if (left-- <= 0)
                return reply;
            // An error from the town is an answer and is handled as such. The exception looks like
            // a broken connection, which the game meets by repeating the request.
            return Says != 0 ? FakeServer.Reply(code: (int)Says) : throw new IOException("Nobody hears it.");
        }
    }
}
