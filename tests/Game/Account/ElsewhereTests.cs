/*
 * Plays one account from two computers. The inherited visit is the game here, with its windows,
 * while a Visitor sends the other computer's requests straight to the server. SignInElsewhere
 * takes over the account by way of this computer's device ID. The tests then mend the line or send
 * a request, and check what the player is asked, who keeps the session and which stages count.
 * Save and Question look up the present state at every use, so they hold for whatever is open at
 * that moment.
 */
using Bench;
using Server;
using Tests.Game.Stage;

namespace Tests.Game.Account;

/// <summary>Somebody plays on alone here, and signs in on another computer. When the line is back, this one doesn't take him away from there.</summary>
public sealed class ElsewhereTests : VisitTest
{
    private const short FIRST = GameTables.FIRST_STAGE;
    private const string OTHER = "another computer";

    /// <summary>
    /// Set by the step handler in HisStageGoesOnEitherWay, so that it answers the question only
    /// once.
    /// </summary>
    private bool answered;

    private static LocalModeManager Save => LocalModeManager.Instance;
    private static UIWindowDialogCommon? Question => Visit.Open<UIWindowDialogCommon>();

    [Fact]
    public void HeIsAskedFirstAndBothAnswersHold()
    {
        visit.IsCut = true;
        Save.SetLocalMode();
        visit.GoToLobbyAlone();
        // A start and a won end go into the local save, so both sides have something to bring
        // together later.
        Save.AddStageStart(StageModeType.Normal, FIRST, bContinuCrash: false);
        Save.AddStageEndData(StageModeType.Normal, FIRST, Won(FIRST).endData!, newHeart: 1);
        // The other computer has won the same stage and the next one. These plays travel with its
        // login.
        Visitor elsewhere = SignInElsewhere([Start(FIRST), Won(FIRST), Start(FIRST + 1), Won(FIRST + 1)]);
        visit.IsCut = false;

        GoOnline("cancel");
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        // The game tells and asks many things by itself, but not now.
        for (int i = 0; i < 3; i++)
        {
            // Gives the game an occasion to talk to the server. The long step after it outlasts
            // the rest that follows a failure, so three rounds give it three fresh chances to ask
            // again.
            WebManager.Instance.RequestFriendAll(null);
            visit.App.StepFor(70);
        }
        Assert.Equal((null, true), (Question, LocalModeManager.IsLocal));
        // The other session still gets its answer, so "cancel" took nothing away from there.
        elsewhere.Ask<RSFloorAllPacketBody>("api/floor/all");

        GoOnline("confirm");
        visit.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
        // Now the session has moved here, and the other computer is refused.
        Assert.Equal(ResponseError.OVERLAP_LOGIN, elsewhere.CodeOf("api/floor/all", new PacketBody()));
        // FIRST was won on both sides but counts once: two stages won make FIRST + 2 the next, and
        // 2 × 3 = 6 stars.
        Assert.Equal((FIRST + 2, 6), (UserManager.Instance.GetBestStageNormal(), LobbyBGManager.Instance.mStar));
    }

    /// <summary>The game asks for the server by itself when a stage begins, and when it ends.</summary>
    [Theory]
    [InlineData("cancel", false)]
    [InlineData("confirm", false)]
    [InlineData("cancel", true)]
    [InlineData("confirm", true)]
    public void HisStageGoesOnEitherWay(string answer, bool isInStage)
    {
        visit.IsCut = true;
        Save.SetLocalMode();
        visit.GoToLobbyAlone();
        SignInElsewhere([]);
        // Decides when the question comes. With the line mended here it comes as the stage begins.
        // With the line still cut it can't come before the end of the stage.
        visit.IsCut = isInStage;
        visit.EnterStage();
        if (!isInStage)
            AnswerQuestion(answer);
        visit.WaitFor(() => StageGame.IsPlaying, "the player's turn");
        visit.IsCut = false;
        // After a failure the game rests for a while.
        visit.App.StepFor(70);
        // WinStage steps the game itself, so nobody outside can wait for the question meanwhile.
        // This handler looks for it as the game steps and clicks the answer. Once a click has
        // succeeded, !answered is false and stops any further click.
        if (isInStage)
            visit.App.On(Phase.End, () => answered |= !answered && Question is { } asked && Touch.Click(asked.Node.FindChildRecursively(answer)!));
        visit.WinStage();
        visit.Click(StageGame.Open<UIWindowGameResult>()!, "home");
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        // Only "cancel" leaves him in local mode, but the win counts either way.
        Assert.Equal((answer == "cancel", FIRST + 1), (LocalModeManager.IsLocal, UserManager.Instance.GetBestStageNormal()));
        Assert.Equal(isInStage, answered);
    }

    /// <summary>He went away from a won stage, and comes back to it.</summary>
    [Fact]
    public void WhoeverGoesHomeHereReadsOnlyThatHeHasSignedInElsewhere()
    {
        visit.EnterStage();
        visit.WinStage();
        SignInElsewhere([]);
        visit.Click(StageGame.Open<UIWindowGameResult>()!, "home");
        visit.WaitFor(() => Question != null, "the news");
        // The news has to stay open by itself. If it vanished meanwhile, Question would be null
        // and the click below would fail.
        visit.App.StepFor(10);
        visit.Click(Question!, "confirm");
        visit.WaitFor(() => visit.Title != null, "the title");
    }

    /// <summary>He left a stage open here, and tried one there before he came back and won it.</summary>
    /// <param name="isLate">The answer to another request tells him first, while the end of the stage still waits behind it.</param>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void AWinCountsWhateverHeHasBegunElsewhere(bool hasBegun, bool isLate)
    {
        bool isInStage = false;
        // Sent straight through the WebManager, without entering the stage scene, so the server
        // knows a stage that was begun and not ended.
        WebManager.Instance.RequestStageStart(
            StageModeType.Normal, FIRST, specialDay: 0, adBoosterOn: 0, adScoreOn: 0, bossKey: 0, continuCrash: 0, _ => isInStage = true);
        visit.WaitFor(() => isInStage, "the stage");
        Visitor elsewhere = SignInElsewhere([]);
        if (hasBegun)
        {
            // Now the latest try of FIRST that the server knows was begun and given up on the
            // other computer. The win from here must count all the same.
            elsewhere.Ask<RSStageStartPacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = FIRST });
            elsewhere.Ask<RSStageEndPacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = FIRST, result = StageEndData.GIVEN_UP });
        }
        // Queued ahead of the stage's end, so its refusal brings the news while the end hasn't
        // been sent.
        if (isLate)
            WebManager.Instance.RequestUserMemo("Hello", callback: null);
        WebManager.Instance.RequestStageEnd(
            StageModeType.Normal, FIRST, StageEndData.WON, score: 1_000_000, eventScore: 0, bossKey: 0, callback: null);
        visit.WaitFor(() => Question != null, "the news");
        visit.App.StepFor(2);
        visit.Click(Question!, "confirm");
        visit.WaitFor(() => visit.Title != null, "the title");
        visit.App.StepFor(1);
        visit.Click(visit.Title!, "play");
        // He signs in afresh by way of the title, and the win that was refused before has to be
        // there afterwards.
        visit.Click(WaitFor<UIAccountLoadPopup>(), "load");
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        Assert.Equal((FIRST + 1, 3), (UserManager.Instance.GetBestStageNormal(), LobbyBGManager.Instance.mStar));
    }

    /// <summary>He has deleted his town there. Here he still plays, and is asked whether he wants it back.</summary>
    [Fact]
    public void WhoeverHasDeletedHisTownElsewhereCanAnswerAtOnce()
    {
        SignInElsewhere([]).Ask<PacketBody>("api/user/withdraw");
        WebManager.Instance.RequestUserMemo("Hello", callback: null);
        visit.Click(WaitFor<UIAccountRecoverPopup>(), "restore");
        // The memo is not sent a second time by the test, so its arrival shows that the held
        // request was answered after the town was restored.
        visit.WaitFor(() => UserManager.Instance.GetUserMemo() == "Hello", "the answer");
    }

    /// <summary>Nobody plays elsewhere who has logged out there, nor whose own login wasn't answered.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyWhoeverPlaysElsewhereIsAsked(bool hasLeft)
    {
        Save.SetLocalMode();
        if (hasLeft)
            SignInElsewhere([]).Ask<PacketBody>("api/account/logout");
        else
            new Visitor(world, SystemManager.DeviceID).SignIn();
        // The test answers no question. If the game asked one, it would stay local and the wait
        // below would run out.
        Save.OnClickOffline(callbackOnline: null, isAsk: false);
        visit.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
    }

    private void GoOnline(string answer)
    {
        Save.OnClickOffline(callbackOnline: null, isAsk: false);
        AnswerQuestion(answer);
    }

    private void AnswerQuestion(string answer)
    {
        visit.WaitFor(() => Question != null, "the question");
        // Makes sure that this is the right question, as other news uses the same kind of dialog.
        Assert.StartsWith("You’ve signed in on another computer since.", Question!.mDescription!.Text);
        visit.App.StepFor(1.5f);
        visit.Click(Question, answer);
    }

    /// <summary>
    /// Signs in as the other computer in two steps. The first request names this computer's device
    /// ID and gets its token. The login then sends that token with OTHER as the computer, so the
    /// server sees the same account in another place. The returned Visitor carries the user key and
    /// session, so what it asks later counts as that login.
    /// </summary>
    private Visitor SignInElsewhere(StageLocalData[] plays)
    {
        Visitor other = new(world, OTHER);
        string token = other.Ask<RSAccountDevice>(
            "api/account/device", new RQAccountDevice { udid = SystemManager.DeviceID, version = World.Version }).token;
        var login = other.Ask<RSLoginPacketBody>("api/account/login", new RQLoginPacket
        {
            loginType = (short)LoginType.DeviceID, uid = SignInProof.UserIdOfToken(token), token = token, udid = OTHER,
            version = World.Version, timeZone = "UTC", localLogs = plays,
        });
        return other.As(login.userKey).With(login.sessionId);
    }

    private static StageLocalData Start(short stage) => new()
    { type = StageLocalData.START, mode = (short)StageModeType.Normal, stageId = stage, startData = new StageStartData() };

    /// <summary>
    /// The highest possible score, so that the stage gives its full three stars wherever their
    /// limits lie.
    /// </summary>
    private static StageLocalData Won(short stage) => new()
    {
        type = StageLocalData.END, mode = (short)StageModeType.Normal, stageId = stage,
        endData = new StageEndData { result = StageEndData.WON, starScore = int.MaxValue },
    };
}
