/*
 * Breaks the line while a player signs in from the title, and checks that he gets his own town, or
 * none, but never an empty or a strange one. Several tests first let a second town arise on the
 * same computer by way of "google", so that the last player and the wanted one differ. Then
 * BreaksAt names the request at which the line fails, and the test follows the player into local
 * mode or back to the title. At the end it mends the line and compares user keys.
 */
using Tests.Game.Stage;

namespace Tests.Game.Account;

/// <summary>Somebody asks for his town at the title, and nobody answers.</summary>
public sealed class LostSignInTests : WorldTest
{
    private const int WINS = 4;
    /// <summary>
    /// The best stage is the one after the last win, so four wins lead to FIRST_STAGE + 4. An empty
    /// town would show FIRST_STAGE, which is how the tests tell them apart.
    /// </summary>
    private const int NEXT_STAGE = GameTables.FIRST_STAGE + WINS;

    /// <summary>An empty town in its place would look like a loss.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void HeGoesOnAloneOnlyWhereTheComputerKnowsHisTown(bool isKnown)
    {
        using Visit visit = new(world, folder, () => Visit.RememberWins(WINS));
        visit.GoToLobby();
        // The ID is noted while he is signed in, as it is to be typed at the title later.
        string id = UserManager.Instance.GetUserLoginID();
        GoToTitle(visit);
        // Without this folder the computer has nothing of the town left to play on with.
        if (!isKnown)
            Directory.Delete(Path.Combine(folder, "LocalMode"), recursive: true);

        // Set only now, so the search for the town still succeeds and just the login after it is
        // lost.
        visit.BreaksAt = "api/account/login";
        LoadTown(id, visit);
        if (!isKnown)
        {
            visit.WaitFor(() => StageGame.Open<UINetworkErrorPopup>() != null, "the reason");
            // Trying again doesn't help while the line is still broken. He must stay at the title,
            // and gets in only by a new sign-in after the line is mended.
            StageGame.Open<UINetworkErrorPopup>()!.OnAgain();
            visit.App.StepFor(2);
            Assert.NotNull(visit.Title);
            visit.IsCut = false;
            LoadTown(id, visit);
        }
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        Assert.Equal((isKnown, NEXT_STAGE), (LocalModeManager.IsLocal, UserManager.Instance.GetBestStageNormal()));
    }

    /// <summary>Whoever played here last has nothing to do with it.</summary>
    [Fact]
    public void TheWayBackLeadsToTheTownThatHeAskedFor()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        (long player, string id) = (UserManager.Instance.GetUserKey(), UserManager.Instance.GetUserLoginID());
        GoToTitle(visit);
        LetAnotherPlay(visit);
        // Makes sure that there really are two towns, as the comparison at the end would prove
        // nothing otherwise.
        Assert.NotEqual(player, UserManager.Instance.GetUserKey());
        GoToTitle(visit);

        visit.BreaksAt = "api/account/login";
        LoadTown(id, visit);
        visit.WaitFor(() => visit.Lobby != null, "the lobby without a server");
        visit.IsCut = false;
        // The way back must follow the town being played now, and not the login that was used
        // last.
        LocalModeManager.Instance.OnClickOffline(callbackOnline: null, isAsk: false);
        visit.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
        Assert.Equal(player, UserManager.Instance.GetUserKey());
    }

    /// <summary>An empty town would look like a loss, and that of somebody else like a theft.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void PlayGoesOnWithTheTownThatWasBegunSo(bool hasAnotherPlayed, bool isClosedMeanwhile)
    {
        long player;
        using (Visit first = new(world, folder, () => Visit.RememberWins(WINS)))
        {
            first.GoToLobby();
            player = UserManager.Instance.GetUserKey();
            GoToTitle(first);
            if (hasAnotherPlayed)
            {
                LetAnotherPlay(first);
                GoToTitle(first);
            }
            // Here he goes on alone in the same run, which then ends while still local. The last
            // visit has to find the way back by itself at its start.
            if (!isClosedMeanwhile)
                PlayAlone(first);
        }
        if (isClosedMeanwhile)
        {
            using Visit second = new(world, folder, isCut: true);
            // Here he goes on alone in a new run that never had a line, so the right town can only
            // come from what the folder keeps.
            PlayAlone(second);
            second.IsCut = false;
            LocalModeManager.Instance.OnClickOffline(callbackOnline: null, isAsk: false);
            second.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
            Assert.Equal(player, UserManager.Instance.GetUserKey());
        }
        using Visit last = new(world, folder);
        last.WaitFor(() => last.Lobby != null, "the lobby");
        Assert.Equal((player, NEXT_STAGE), (UserManager.Instance.GetUserKey(), UserManager.Instance.GetBestStageNormal()));
    }

    /// <summary>"Try again" alone wouldn't help him.</summary>
    [Theory]
    [InlineData("google", true)]
    [InlineData("play", false)]
    public void AfterAStartWithoutALineHeReadsOnlyThat(string way, bool isToldAtTitle)
    {
        using Visit visit = new(world, folder, () => AuthenticationManager.Instance.IsSelfLogout = true, isCut: true);
        visit.WaitFor(() => visit.Title != null, "the title");
        visit.App.StepFor(1);
        bool isRefused = false;
        // A toast may come and go before the check at the end. Looking as the game steps, and
        // keeping the result with |=, catches even a short one.
        visit.App.On(Phase.End, () => isRefused |= StageGame.Open<UIWindowToast>() is { mIsClose: false });
        visit.Click(visit.Title!, way);
        // The two ways end in different windows: "google" in the network error at the title,
        // "play" in the offer to play offline.
        visit.WaitFor(() => StageGame.Open<UINetworkErrorPopup>() != null || StageGame.Open<UIWindowDialogOffline>() != null, "the news");
        visit.App.StepFor(1);
        Assert.Equal((isToldAtTitle, false), (StageGame.Open<UINetworkErrorPopup>() != null, isRefused));
    }

    /// <summary>Two towns on one computer.</summary>
    [Theory]
    [InlineData("play", true)]
    [InlineData("google", false)]
    [InlineData("id", true)]
    public void EachWayLeadsToItsTownWhereverTheLineBreaks(string way, bool isFirst)
    {
        using Visit visit = new(world, folder, () => Visit.RememberWins(WINS));
        visit.GoToLobby();
        (long town, string id) = (UserManager.Instance.GetUserKey(), UserManager.Instance.GetUserLoginID());
        GoToTitle(visit);
        LetAnotherPlay(visit);
        // Only "google" leads to the second town, whose player is still signed in at this point.
        // "play" and the typed ID belong to the first.
        if (!isFirst)
            town = UserManager.Instance.GetUserKey();
        // The line breaks at one request after the other. A way that doesn't send the named
        // request meets no break and gets to the lobby with the server, so neither branch below is
        // taken.
        foreach (string request in (string[])["production", "api/account/find", "api/account/login", "api/user/lobby"])
        {
            GoToTitle(visit);
            visit.BreaksAt = request;
            SignIn();
            // Refused at the title: the news is closed, the line mended, and the same way must
            // then lead to the same town.
            if (StageGame.Open<UINetworkErrorPopup>() is { } news)
            {
                news.Close();
                visit.App.StepFor(1);
                visit.IsCut = false;
                SignIn();
            }
            // Not every way in asks for everything.
            else if (LocalModeManager.IsLocal)
            {
                visit.GoToLobbyAlone();
                // Checked before the line is back, so a wrong save can't be hidden by the server's
                // answer.
                Assert.Equal(town, LocalModeManager.Instance.UserKey);
                visit.IsCut = false;
                LocalModeManager.Instance.OnClickOffline(callbackOnline: null, isAsk: false);
                visit.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
            }
            Assert.Equal((town, false), (UserManager.Instance.GetUserKey(), LocalModeManager.IsLocal));
        }

        // Goes the chosen way once and returns as soon as it has an outcome, good or bad.
        void SignIn()
        {
            if (way == "id")
                TypeId(id, visit);
            else
                visit.Click(visit.Title!, way);
            visit.WaitFor(() =>
            {
                // Whether a found town is offered depends on the way and on where the line breaks,
                // so the wait itself confirms it whenever it shows up. A popup that is already
                // closing is left alone.
                if (StageGame.Open<UIAccountLoadPopup>() is { mIsClose: false } found)
                    found.OnConfirmClick();
                return visit.Lobby != null || StageGame.Open<UINetworkErrorPopup>() != null || StageGame.Open<UIWindowDialogOffline>() != null;
            }, "the lobby, or why not");
        }
    }

    /// <summary>
    /// Expects the game at or before the title. The cut comes just before the click, and the check
    /// at the end makes sure that he plays on with the four wins and not with an empty town.
    /// </summary>
    private static void PlayAlone(Visit visit)
    {
        visit.WaitFor(() => visit.Title != null, "the title");
        visit.App.StepFor(1);
        visit.IsCut = true;
        visit.Click(visit.Title!, "play");
        visit.GoToLobbyAlone();
        Assert.Equal((true, NEXT_STAGE), (LocalModeManager.IsLocal, UserManager.Instance.GetBestStageNormal()));
    }

    private void LetAnotherPlay(Visit visit)
    {
        // A minute goes by, so this login is later than the one before it.
        clock.Pass(60);
        visit.Click(visit.Title!, "google");
        // He turns down the town that was found, and confirms after that that he wants a new one.
        // This is how a second town arises.
        AnswerFoundTown("later", visit);
        visit.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() != null, "whether to begin anew");
        StageGame.Open<UIWindowDialogCommon>()!.OnConfirmClick();
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
    }

    /// <summary>
    /// Goes to the title without logging out at the server, unlike LogOut in MainRoadTests.
    /// </summary>
    private static void GoToTitle(Visit visit)
    {
        UIOptionPopup.SendLoginScene();
        visit.WaitFor(() => visit.Title != null, "the title");
        visit.App.StepFor(1);
    }

    private static void LoadTown(string id, Visit visit)
    {
        TypeId(id, visit);
        AnswerFoundTown("load", visit);
    }

    /// <summary>
    /// Only types and submits. What comes of it, a found town or a refusal, is for the caller to
    /// await.
    /// </summary>
    private static void TypeId(string id, Visit visit)
    {
        UIWindowLogin title = visit.Title!;
        title.OnClickOpenIdLogin();
        title.mInput!.Text = id;
        title.OnKeySubmitLogin();
    }

    private static void AnswerFoundTown(string answer, Visit visit)
    {
        visit.WaitFor(() => StageGame.Open<UIAccountLoadPopup>() != null, "the town that was found");
        visit.App.StepFor(0.5f);
        visit.Click(StageGame.Open<UIAccountLoadPopup>()!, answer);
    }
}
