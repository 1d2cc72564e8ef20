/*
 * Puts the game through a sign-in that fails in some way and checks where the player lands: in the
 * lobby with a server, in local mode, or still at the title with a message. A Visit is one run of
 * the game. Opening a second one on the same folder and world, after the first is disposed, plays
 * a restart, so whatever the second knows must have outlived the first. The managers are reached
 * through static instances, so a test copies what it wants to compare before the visit ends.
 */
using Game.Account.Platforms;
using Tests.Game.Stage;

namespace Tests.Game.Account;

/// <summary>Where somebody ends up who is held up on his way in.</summary>
public sealed class BrokenWayTests : WorldTest
{
    [Fact]
    public void WithoutALineANewcomerBeginsAllTheSameAndGetsHisAccountLater()
    {
        using Visit visit = new(world, folder);
        visit.WaitFor(() => visit.Title != null, "the title");
        // The cut comes only once the title stands, so it hits the sign-in and not the start of
        // the game.
        visit.IsCut = true;
        visit.Click(visit.Title!, "play");
        visit.WaitFor(() => visit.Lobby != null && LocalModeManager.IsLocal, "the lobby without a server");
        // The local lobby comes without a user key. Only ComeBack brings one, which the assertions
        // after it show.
        Assert.False(UserManager.Instance.IsHaveUserkey());

        ComeBack(visit);
        Assert.True(UserManager.Instance.IsHaveUserkey());
        Assert.NotNull(visit.Lobby);
    }

    [Fact]
    public void OneLostAnswerAtTheStartSendsNobodyAway()
    {
        // This run leaves an account behind, so the next start signs in a known player and not a
        // newcomer.
        using (Visit first = new(world, folder))
            first.GoToLobby();
        using Visit next = new(world, folder) { LostAnswers = 1 };
        // Waiting for either outcome lets a wrong turn into local mode fail at the assertion
        // below, and not as a wait that ran out.
        next.WaitFor(() => next.Lobby != null || LocalModeManager.IsLocal, "the lobby");
        Assert.False(LocalModeManager.IsLocal);
    }

    /// <summary>Whether he comes back at once or at the next start.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatANewcomerAgreedToHoldsThoughTheLineBrokeWhileHeSaidSo(bool isInPlay)
    {
        using (Visit first = new(world, folder) { BreaksAt = "api/user/push/agree" })
        {
            first.GoToLobby();
            Assert.True(LocalModeManager.IsLocal);
            // With true the line is mended within this run. With false the run ends while still
            // local, so his consent has to last until the next start and reach the server from
            // there.
            if (isInPlay)
                ComeBack(first);
        }
        using Visit next = new(world, folder);
        next.GoToLobby();
        Assert.True(PushManager.Instance is { IsManage: true, IsNight: true, IsHeartFull: true });
    }

    /// <summary>The computer remembers a login of which neither the town nor a save knows.</summary>
    [Theory]
    [InlineData(LoginType.DeviceID)]
    [InlineData(LoginType.GooglePlay)]
    public void ALoginToNothingBecomesANewTown(LoginType loginType)
    {
        using Visit visit = new(world, folder, () =>
        {
            // No town was ever given to this name, and the token belongs to nothing, so the
            // sign-in finds no account to open.
            AuthenticationManager.Instance.SetLatestLoginInfo(loginType, "nobody");
            AuthenticationManager.SetPlatformToken(loginType, "nothing");
        });
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        // The third value matters for the GooglePlay row: the new town keeps the remembered way of
        // signing in and doesn't fall back to the device.
        Assert.Equal((true, false, loginType, true), (UserManager.Instance.IsHaveUserkey(), LocalModeManager.IsLocal,
            AuthenticationManager.Instance.LatestLoginType, PushManager.Instance.IsManage));
    }

    [Fact]
    public void WhoCameWithAPlatformIsKnownAtTheNextStart()
    {
        long player;
        using (Visit first = new(world, folder))
        {
            first.WaitFor(() => first.Title != null, "the title");
            first.Click(first.Title!, "google");
            // A dialog may come before the lobby or not. The wait ends with either, and the next
            // line confirms only if a dialog is open.
            first.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() != null || first.Lobby != null, "the lobby");
            StageGame.Open<UIWindowDialogCommon>()?.OnConfirmClick();
            first.WaitFor(() => first.Lobby != null, "the lobby");
            player = UserManager.Instance.GetUserKey();
        }
        using Visit second = new(world, folder);
        second.WaitFor(() => second.Lobby != null, "the lobby");
        Assert.Equal((player, LoginType.GooglePlay), (UserManager.Instance.GetUserKey(), AuthenticationManager.Instance.LatestLoginType));
    }

    /// <summary>He who broke off himself needn't be told.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverAPlatformDoesntLetInIsToldSoAtTheTitle(bool isCanceled)
    {
        using Visit visit = new(world, folder);
        visit.WaitFor(() => visit.Title != null, "the title");
        // The platform is exchanged before the click, as the click is what calls SignIn.
        visit.App.Service<PlatformList>()[LoginType.GooglePlay] = new Gatekeeper(isCanceled);

        visit.Click(visit.Title!, "google");
        // A fixed stretch of time, because after a cancelled sign-in there is nothing to wait for:
        // the test wants to see that no message comes.
        visit.App.StepFor(5);

        // Null if no dialog is open, which is just what the cancelled case expects.
        string? told = StageGame.Open<UIWindowDialogCommon>()?.mDescription!.Text;
        Assert.Equal(isCanceled ? null : GameTableManager.GetText(100000107), told);
        Assert.Null(StageGame.Open<UIWindowToast>());
        Assert.Equal((GameSceneType.LoginScene, false), (GameSceneManager.Instance.GetCurSceneType(), LocalModeManager.IsLocal));
    }

    [Fact]
    public void WhileTheTowerIsRepairedThePlayerReadsOnlySo()
    {
        using Visit visit = new(world, folder, () => App.Current.Http.Route(GameConfiguration.HOME, new ClosedTown()));
        visit.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() != null, "the news at the start");
        StageGame.Open<UIWindowDialogCommon>()!.OnConfirmClick();
        visit.WaitFor(() => visit.Title != null, "the title");
        visit.App.StepFor(1);
        visit.Click(visit.Title!, "play");
        // The first news was confirmed above, so this dialog is a new one, brought by the click on
        // "play".
        visit.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() != null, "the same news");
        visit.App.StepFor(0.5f);
        Assert.Equal((null, false), (StageGame.Open<UIWindowToast>(), LocalModeManager.IsLocal));
    }

    [Fact]
    public void WhoeverPlaysAloneMeanwhileReadsOnlyThatToo()
    {
        using Visit visit = new(world, folder, isCut: true);
        visit.GoToLobbyAlone();
        // The route changes only when he is already in the lobby, so local mode began with a cut
        // line and not with the repair.
        visit.App.Http.Route(GameConfiguration.HOME, new ClosedTown());

        LocalModeManager.Instance.OnClickOffline(callbackOnline: null, isAsk: false);
        visit.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() != null, "the news");
        visit.App.StepFor(1);
        Assert.Null(StageGame.Open<UINetworkErrorPopup>());
    }

    /// <summary>
    /// Mends the line before asking for the server, and returns only when local mode is over, so
    /// callers can check the account at once.
    /// </summary>
    private static void ComeBack(Visit visit)
    {
        visit.IsCut = false;
        LocalModeManager.Instance.OnClickOffline(callbackOnline: null, isAsk: false);
        visit.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
    }

    /// <summary>
    /// Answers within the call itself, before SignIn returns, so the refusal reaches the game
    /// without any waiting.
    /// </summary>
    private sealed class Gatekeeper(bool isCanceled) : IPlatform
    {
        public void SignIn(string typed, Action<PlatformAnswer> callback) => callback(new PlatformAnswer(IsCanceled: isCanceled));

        public void SignOut() { }
    }

    private sealed class ClosedTown : IHttpTransport
    {
        /// <summary>
        /// The HTTP status is 200 whatever was asked. That the town is closed stands only in the
        /// body, so the game must read it there and can't take it for a broken line.
        /// </summary>
        public Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort) =>
            Task.FromResult(new HttpReply(200, PacketCodec.Write(new DomainInfo { state = 0 })));
    }
}
