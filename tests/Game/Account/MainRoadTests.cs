/*
 * Walks the usual ways through the game, from the first start to logging out, deleting a town and
 * linking an account. Start gives each named player a folder of his own under the test's folder,
 * so the same name twice is a restart on one computer, and another name is another computer in the
 * same world. The helpers at the end go from window to window and wait for the next one to open.
 * Whether a player came back to his own town is told by the user key, noted before he leaves and
 * compared once he is in the lobby again.
 */
using Tests.Game.Stage;

namespace Tests.Game.Account;

/// <summary>The road that every player goes, through the real windows and over the real wire.</summary>
public sealed class MainRoadTests : WorldTest
{
    [Fact]
    public void ANewcomerPlaysHisFirstStageAndIsFoundAgain()
    {
        using (Visit first = Start("fern"))
        {
            first.GoToLobby();
            first.EnterStage();
            first.WinStage();
            first.Click(StageGame.Open<UIWindowGameResult>()!, "home");
            first.WaitFor(() => first.Lobby != null, "the lobby");
            // A newcomer stands at 10001, as the end of this test shows, and one win moves him on
            // by one.
            Assert.Equal(10002, UserManager.Instance.GetBestStageNormal());
        }
        using (Visit second = Start("fern"))
        {
            second.GoToLobby();
            // He was asked on his first start, and his answers hold. The newcomer in the other
            // folder is asked again and begins at 10001, so nothing of the first player leaks
            // over.
            Assert.False(second.WasAsked);
            Assert.Equal(10002, UserManager.Instance.GetBestStageNormal());
        }
        using Visit other = Start("moss");
        other.GoToLobby();
        Assert.True(other.WasAsked);
        Assert.Equal(10001, UserManager.Instance.GetBestStageNormal());
    }

    [Fact]
    public void TheOpeningFilmComesOnceUnlessMoreIsWanted()
    {
        // The four calls run from left to right on the same folder, so their order matters. The
        // first start shows the film, and the second doesn't. The third wants it and sees it. The
        // fourth sees it without asking, as the wish from the run before still holds.
        Assert.Equal((true, false, true, true), (SeesFilm(), SeesFilm(), SeesFilm(isWanted: true), SeesFilm()));

        bool SeesFilm(bool isWanted = false)
        {
            using Visit visit = Start("fern");
            if (isWanted)
                MoviePlayerManager.Instance.SetOpeningVideoShow(true);
            bool isSeen = false;
            // The film is noted within the wait, as it may be the first thing to come. Without a
            // film the wait ends at the title or the lobby, and isSeen stays false.
            visit.WaitFor(() => (isSeen |= MoviePlayerManager.Instance.IsPlaying()) || visit.Title != null || visit.Lobby != null, "the game");
            // Skips the film, if there is one, so that the game goes on to the title or lobby.
            UIEvent.Invoke<EventEscape>();
            visit.WaitFor(() => visit.Title != null || visit.Lobby != null, "the game");
            return isSeen;
        }
    }

    [Fact]
    public void WhoLogsOutIsAskedAndFindsHisTownAgain()
    {
        using Visit visit = Start("fern");
        visit.GoToLobby();
        long player = UserManager.Instance.GetUserKey();

        LogOut(visit);
        // Logging out clears the key, so the one compared below can only come from the new
        // sign-in.
        Assert.False(UserManager.Instance.IsHaveUserkey());

        Choose("play", visit);
        LoadFoundTown(visit);
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        Assert.Equal(player, UserManager.Instance.GetUserKey());
    }

    /// <summary>
    /// The device and the platform each keep their own town. Signing in with "google" later on must
    /// not change where "play" leads.
    /// </summary>
    [Fact]
    public void PlayStillLeadsToItsTownAfterAnotherLogin()
    {
        using Visit visit = Start("fern");
        visit.GoToLobby();
        long player = UserManager.Instance.GetUserKey();
        LogOut(visit);
        clock.Pass(60);
        Choose("google", visit);
        AnswerFoundTown("later", visit);
        visit.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() != null, "whether to begin anew");
        StageGame.Open<UIWindowDialogCommon>()!.OnConfirmClick();
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        // Guards the test itself: if both logins shared one town, the last comparison would always
        // hold.
        Assert.NotEqual(player, UserManager.Instance.GetUserKey());

        LogOut(visit);
        Choose("play", visit);
        LoadFoundTown(visit);
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        Assert.Equal(player, UserManager.Instance.GetUserKey());
    }

    [Fact]
    public void ANameThatTheTownNeverGaveOpensNothing()
    {
        using Visit visit = Start("fern");
        // Here "fern" is typed as a player ID. It is only the name of a folder, and no ID that the
        // server gave out.
        SignInWith("fern", visit);
        CheckRefusal(100000108, visit);
    }

    [Fact]
    public void ATownThatWasPlayedElsewhereStaysClosedAndThePlayerReadsWhy()
    {
        string id;
        using (Visit first = Start("fern"))
        {
            first.GoToLobby();
            id = UserManager.Instance.GetUserLoginID();
        }
        using Visit other = Start("moss");
        // The ID is real this time, but it comes from another computer. That is why the expected
        // text differs from the one for an unknown ID.
        SignInWith(id, other);
        CheckRefusal(100000110, other);
    }

    [Fact]
    public void ADeletedTownCanBeUnpackedForAWhile()
    {
        using Visit visit = Start("fern");
        visit.GoToLobby();
        long player = UserManager.Instance.GetUserKey();
        UIWindowWithdraw window = UIManager.Instance.OpenModalWindow<UIWindowWithdraw>()!;
        visit.App.StepFor(0.5f);
        window.mInput!.Text = GameTableManager.GetText(1000061).ToLowerInvariant();
        // The word must be typed exactly: in lower case it leaves the button off. Written as the
        // table has it, it lets the click on "delete" through.
        Assert.False(window.mBtnDrop!.Enabled);
        window.mInput.Text = GameTableManager.GetText(1000061);
        visit.Click(window, "delete");
        visit.WaitFor(() => visit.Title != null, "the title");

        Choose("play", visit);
        visit.WaitFor(() => StageGame.Open<UIAccountRecoverPopup>() != null, "the way back");
        visit.App.StepFor(0.5f);
        UIAccountRecoverPopup popup = StageGame.Open<UIAccountRecoverPopup>()!;
        // He comes back right after the deletion, so the whole time is left: seven days and no
        // hours.
        Assert.Equal(("7", "0"), (popup.mDays!.Text, popup.mHours!.Text));
        visit.Click(popup, "restore");
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        // The same key shows that the old town was restored and no new one begun.
        Assert.Equal(player, UserManager.Instance.GetUserKey());
    }

    [Fact]
    public void AnotherLanguageGetsItsContentAndTheLobbyAgain()
    {
        using Visit visit = Start("fern");
        visit.GoToLobby();
        string play = visit.Lobby!.mBestStageLabel.Text;

        // The language has to change before its table is loaded and the patch scene fetches the
        // content.
        LocailManager.Instance.ChangeLanguage(LanguageType.Spanish, isSetPrefs: true);
        GameTableManager.Instance.LoadReourceLocailTable();
        GameSceneManager.Instance.GoToPatchScene();
        // Waits until the old lobby is left. Otherwise the wait for the lobby further down could
        // be met by the one that still stands there.
        visit.WaitFor(() => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.PatchScene, "the content");
        // On a fast machine an earlier fade is still on when the lobby is ready.
        visit.WaitFor(() => UIFade.IsFadeStateEnd(Fade.None), "the light");
        UIFade.FadeInOut(null, 3, 0, 0);
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        // The best stage is the same as before, so a different label can only come from the
        // language.
        Assert.NotEqual(play, visit.Lobby!.mBestStageLabel.Text);
    }

    /// <summary>Whoever comes by a new way at the title finds the town that he has already, as if he had linked it there.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALinkedAccountLeadsToTheSameTownFromElsewhere(bool isLinkedAtTitle)
    {
        long player;
        using (Visit home = Start("fern"))
        {
            home.GoToLobby();
            player = UserManager.Instance.GetUserKey();
            // Two ways to the same link: he signs in with "google" at the title and takes the town
            // found there, or links it while he plays.
            if (isLinkedAtTitle)
            {
                LogOut(home);
                clock.Pass(60);
                Choose("google", home);
                LoadFoundTown(home);
            }
            else
            {
                AuthenticationManager.Instance.OnGoogleLink(_ => { });
            }
            // The callback of OnGoogleLink is ignored above, so the finished link is read from the
            // manager's state.
            home.WaitFor(() => AuthenticationManager.Instance.IsConnectedPlatform(LoginType.GooglePlay) && home.Lobby != null, "the link");
        }
        Directory.CreateDirectory(Path.Combine(folder, "moss"));
        // Both folders then hold the same computer.id, but nothing else of the first one goes
        // along. The second start has no save and no login to go by, and so stops at the title.
        File.Copy(Path.Combine(folder, "fern", "computer.id"), Path.Combine(folder, "moss", "computer.id"));
        using Visit elsewhere = Start("moss");
        elsewhere.WaitFor(() => elsewhere.Title != null, "the title");
        elsewhere.Click(StageGame.Open<UIWindowLogin>()!, "google");
        LoadFoundTown(elsewhere);
        elsewhere.WaitFor(() => elsewhere.Lobby != null, "the lobby");
        Assert.Equal(player, UserManager.Instance.GetUserKey());
    }

    private Visit Start(string player) => new(world, Path.Combine(folder, player));

    /// <summary>
    /// Leaves for the title only after the server has agreed with code 0. The code is null until
    /// the reply comes, which keeps a missing answer apart from a good one.
    /// </summary>
    private static void LogOut(Visit visit)
    {
        int? code = null;
        AuthenticationManager.Instance.Logout(reply => code = reply);
        visit.WaitFor(() => code != null, "the server's consent");
        Assert.Equal(0, code);
        UIOptionPopup.SendLoginScene();
        visit.WaitFor(() => visit.Title != null, "the title");
    }

    /// <summary>A newcomer types a player ID at the title.</summary>
    private static void SignInWith(string id, Visit visit)
    {
        // This needs a folder that nobody has played in: without the opening film the wait would
        // run out.
        visit.WaitFor(() => MoviePlayerManager.Instance.IsPlaying(), "the film");
        UIEvent.Invoke<EventEscape>();
        visit.WaitFor(() => visit.Title != null, "the title");
        visit.App.StepFor(1);
        UIWindowLogin title = StageGame.Open<UIWindowLogin>()!;
        title.OnClickOpenIdLogin();
        title.mInput!.Text = id;
        title.OnKeySubmitLogin();
    }

    /// <summary>Signs in anew, some time after he came back to the title.</summary>
    private static void Choose(string way, Visit visit)
    {
        visit.App.StepFor(2);
        visit.Click(StageGame.Open<UIWindowLogin>()!, way);
    }

    private static void LoadFoundTown(Visit visit) => AnswerFoundTown("load", visit);

    private static void AnswerFoundTown(string answer, Visit visit)
    {
        visit.WaitFor(() => StageGame.Open<UIAccountLoadPopup>() != null, "the town that was found");
        visit.App.StepFor(0.5f);
        visit.Click(StageGame.Open<UIAccountLoadPopup>()!, answer);
    }

    /// <summary>He reads why it is in vain, and is still at the title.</summary>
    private static void CheckRefusal([TextId] int why, Visit visit)
    {
        // Looks for a dialog that is not already closing, so its text is that of the present
        // answer.
        visit.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() is { mIsClose: false }, "the answer");
        UIWindowDialogCommon answer = StageGame.Open<UIWindowDialogCommon>()!;
        Assert.Equal(GameTableManager.GetText(why), answer.mDescription!.Text);
        answer.OnConfirmClick();
        visit.App.StepFor(2);
        Assert.NotNull(visit.Title);
        // A refusal is an answer, so it must not be treated like a broken line and send him into
        // local mode.
        Assert.False(LocalModeManager.IsLocal);
    }
}
