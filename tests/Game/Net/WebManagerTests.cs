namespace Tests.Game.Net;

public sealed class WebManagerTests : ServerTest
{
    private const string MEMO = "api/user/memo";
    private const string NAME = "api/user/name/change";

    [Theory]
    [InlineData("granted", "0 True", 1)]
    [InlineData("refused", "2010 False", 1)]
    [InlineData("lost once", "0 True", 2)]
    [InlineData("lost", "-1 False", 2)]
    [InlineData("error page", "-1 False", 1)]
    [InlineData("nonsense", "-1 False", 1)]
    [InlineData("no cable", "-1 False", 0)]
    public void EveryRequestEndsOnce(string what, string end, int calls)
    {
        int sent = 0;
        app.Http.IsCut = what == "no cable";
        server.Answer = (_, _) => what switch
        {
            "refused" => FakeServer.Reply(code: 2010),
            "lost once" => sent++ == 0 ? null : FakeServer.Reply(),
            "lost" => null,
            "error page" => new HttpReply(500, FakeServer.Reply().Data),
            "nonsense" => new HttpReply(200, [0x85, 1, 2]),
            _ => FakeServer.Reply(),
        };

        Ask(MEMO, "");
        app.Step(20);

        Assert.Equal([end], ends);
        Assert.Equal(calls, server.Calls.Length);
        // The server can only know a request again by its bytes.
        Assert.Single(server.Calls.Select(call => Convert.ToHexString(call.Packet)).Distinct().DefaultIfEmpty());
        Assert.False(UIIndicator.Instance.IsShown);
    }

    [Theory]
    [InlineData("0.9.0", "Your game is newer than this town.")]
    [InlineData("99.0.0", "A new version of the game is ready.")]
    public void WhoeverIsRefusedReadsWhetherTheGameOrTheTownIsOld(string town, string text)
    {
        GameSceneManager.Instance.Configuration!.DomainInfo!.versions[0].version = town;
        Web.ShowErrorPopup((int)ResponseError.VERSION_WRONG);
        Assert.StartsWith(text, Open<UIWindowDialogCommon>()!.mDescription!.Text);
    }

    [Fact]
    public void TheSecondTryHasATimeOfItsOwn()
    {
        GameTableManager.Instance.ContentsConf = new ContentsConfiguration { reWebRequestTimeOut = 3 };
        server.Answer = (_, _) =>
        {
            app.Http.Slowness = 1000;
            return null;
        };
        Ask(MEMO, "");
        app.StepFor(2.8f);
        Assert.Empty(ends);
        app.StepFor(0.5f);
        Assert.Equal(["-1 False"], ends);

        // Whoever plays on alone needn't wait for this server again.
        LocalModeManager.Instance.IsLocalMode = true;
        Ask("api/stage/start", "");
        app.Step(5);
        Assert.Equal(2, ends.Count);
    }

    [Fact]
    public void ASecondPressIsRefusedAndAnotherWishIsNot()
    {
        Ask(MEMO, "a");
        Ask(MEMO, "a");
        Ask(MEMO, "b");
        app.StepFor(0.6f);
        Ask(MEMO, "b");
        app.Step(10);

        Assert.Equal(["a", "b", "b"], server.Calls.Select(call => FakeServer.Read<RQUserMemoPacketBody>(call.Packet).body!.memo));
        Assert.Equal([$"{RSCallBackData.NOT_SENT} False", "0 True", "0 True", "0 True"], ends);
    }

    [Fact]
    public void WhoeverHeardNothingCanTryAgainAtOnce()
    {
        app.Http.IsCut = true;
        Ask(MEMO, "a");
        app.Http.IsCut = false;
        Ask(MEMO, "a");
        app.Step(10);
        Assert.Equal(["-1 False", "0 True"], ends);
    }

    [Fact]
    public void WhatAnAnswerAsksNextGoesBeforeAllThatWaits()
    {
        Web.Send<PacketBody>("first", new PacketBody(), _ => Ask("next", ""));
        Ask("waits", "");
        Ask("waits_longer", "");
        Assert.True(Web.IsReqInProcess("first") && Web.IsReqQueueHave("waits") && UIIndicator.Instance.IsShown);
        app.Step(20);

        Assert.Equal(["first", "next", "waits", "waits_longer"], server.Paths);
        Assert.False(UIIndicator.Instance.IsShown);
    }

    private sealed class Unspeakable : PacketBody
    {
        public override string SignedText(long userKey) => throw new InvalidOperationException("no words for it");
    }

    [Fact]
    public void WhatCantBeWrittenEndsToo()
    {
        List<string> errors = app.KeepErrors();
        Web.Send<PacketBody>(MEMO, new Unspeakable(), Note);
        Assert.Equal(["-1 False"], ends);
        Assert.Single(errors);
    }

    [Fact]
    public void ABrokenAnswerStopsNothing()
    {
        List<string> errors = app.KeepErrors();
        Web.Send(MEMO, new PacketBody(), () => throw new InvalidOperationException("a slip"), reply => ends.Add($"{reply.code}"));
        Ask(NAME, "");
        app.Step(20);

        Assert.Equal(["0", "0 True"], ends);
        Assert.Contains("a slip", Assert.Single(errors));
    }

    [Fact]
    public void RequestsSayWhoAsksAndAreSigned()
    {
        Web.Send<PacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = 10003, result = 1, starScore = 900 }, callback: null);
        app.Step(5);

        var packet = FakeServer.Read<RQStageEndPacketBody>(server.Calls.Single().Packet);
        Assert.Equal((PLAYER, SESSION, GameConfiguration.AppVersion), (packet.userKey, packet.sessionId, packet.version));
        Assert.True(Signature.IsRight(packet.sig, "7.10003.1.900", Signature.Key));
    }

    [Theory]
    [InlineData(MEMO)]
    [InlineData("api/stage/start")]
    public void WhoeverSignedInElsewhereHearsItForEveryRequest(string url)
    {
        server.Answer = (_, _) => FakeServer.Reply(code: (int)ResponseError.OVERLAP_LOGIN);
        Ask(url, "1");
        Ask(url, "2");
        Ask(url, "3");
        app.Step(20);

        Assert.Equal(["-1 False", "-1 False", "1009 False"], ends.Order());
        Assert.Single(server.Calls);
        Assert.NotNull(Open<UIWindowDialogCommon>());
    }

    [Theory]
    [InlineData(0, "1.0.0", false)]
    [InlineData(1, "0.0.1", false)]
    [InlineData(1, "", true)]
    public void TheServerSaysWhetherAnybodyCanSignIn(int state, string version, bool isOpen)
    {
        UserManager.Instance.Initialize();
        server.Info.state = state;
        if (version != "")
            server.Info.versions = [new() { version = version }];
        bool? answer = null;

        Web.RequestServerInfoURL(GameConfiguration.HOME, open => answer = open);
        app.Step(5);

        Assert.Equal((isOpen, state == 0), (answer, Web.IsSystemChecking));
        Assert.Equal(!isOpen, Open<UIWindowDialogCommon>() != null);
    }

    [Theory]
    [InlineData("")]
    [InlineData("https://store.example/pundlewick")]
    public void ANewVersionIsFetchedFromTheStoreIfOneHasIt(string store)
    {
        QuietMachine desktop = new();
        app.Device.Machine = desktop;
        GameSceneManager.Instance.Configuration!.mGoogleStoreURL = store;
        server.Answer = (_, _) => FakeServer.Reply(code: (int)ResponseError.VERSION_WRONG);
        Ask(MEMO, "");
        app.Step(20);

        Open<UIWindowDialogCommon>()!.OnConfirmClick();

        Assert.Equal(store == "" ? [] : [store], desktop.Opened.Select(page => page.AbsoluteUri));
        Assert.Equal(store == "", app.HasQuit);
    }

    /// <summary>He may be clicking at his board when the news comes.</summary>
    [Theory]
    [InlineData(ResponseError.VERSION_WRONG)]
    [InlineData(ResponseError.OVERLAP_LOGIN)]
    [InlineData(ResponseError.ACCOUNT_BLOCKED)]
    public void OnlyAButtonLeadsOutOfTheGame(ResponseError news)
    {
        Web.ShowErrorPopup((int)news);
        app.StepFor(1);
        UIWindowDialogCommon dialog = Open<UIWindowDialogCommon>()!;
        Vector2 beside = dialog.Node.ToWorld(new Vector2(0, -900));
        Assert.Same(dialog.mBGButton, Touch.Find(beside)?.Node);
        Touch.Tap(beside);
        Touch.Back();
        app.StepFor(1);
        Assert.Equal((false, false), (app.HasQuit, dialog.mIsClose));
    }

    private void Ask(string url, string memo) => Web.Send<PacketBody>(
        url, new RQUserMemoPacketBody { memo = memo }, Note);
}
