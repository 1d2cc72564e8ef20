/*
 * Takes the film list, the download question and the movie player through a whole game whose
 * network and video decoder can be replaced. The constructor first clears the lobby of its
 * greeting windows, and the tests then open the list by its buttons or directly. FirstFilm finds
 * the row that can be pressed, and Ask presses it and agrees to the download. What counts
 * afterwards is whether a film plays, which files lie in Movies.mOvaPath and whether the town's
 * music is heard. Station and SlowLine stand in for the network and must be routed before the
 * download is agreed to; StuckDecoder must be set before a film is played.
 */
using Engine.Video;
using Engine.Web;
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Story;

/// <summary>The films that a player has won, with a real server behind them.</summary>
public sealed class FilmTests : VisitTest
{
    private const int FILM = 88001;

    public FilmTests() : base(() => LocalPrefs.SetIntFromKey("LAST_STAGE_WON", 10005))
    {
        // Without this wait the loop below could find no attendance window yet and end before
        // there was anything to close.
        WaitFor<UIRewardSinglePopUp>();
        for (; StageGame.Open<UIWindowAttendance>() != null; visit.App.StepFor(1))
            UIEvent.Invoke<EventEscape>();
    }

    private static MoviePlayerManager Movies => MoviePlayerManager.Instance;

    /// <summary>The town's music, which waits while a film plays.</summary>
    private static bool IsMusicHeard => SoundManager.Instance.Node.FindChildRecursively("BGMSound")!.Get<AudioInfo>()!.mAudio.Playing;

    [Fact]
    public void AFilmBringsItsGiftOnceAndIsKept()
    {
        visit.Click(visit.Lobby!, "more");
        visit.App.StepFor(0.5f);
        visit.Click(visit.Lobby!, "films");
        UIScrollItemOva film = FirstFilm();
        Assert.True(film.mRewardObject.Active);
        Ask();
        UIRewardSinglePopUp gift = WaitFor<UIRewardSinglePopUp>();
        Assert.False(film.mRewardObject.Active);
        Assert.False(MoviePlayerManager.IsExistNewOva(0));

        // Counted when the gift is already on the screen, so the comparison at the end covers just
        // the second showing, which must add nothing.
        long gems = InventoryManager.Instance.GetGoodsQuantity(GoodsType.Diamond);
        gift.Close();
        visit.App.StepFor(0.5f);
        // Pressed without Ask, because a film that was fetched before has to play at once, with no
        // question and no step of the game in between.
        Touch.Click(film.mBtn.Node);
        Assert.True(Movies.IsPlaying(), "It is here already.");
        visit.App.StepFor(1);
        Assert.False(IsMusicHeard);
        UIEvent.Invoke<EventEscape>();
        Assert.False(Movies.IsPlaying());
        Assert.True(IsMusicHeard);
        visit.App.StepFor(1);
        Assert.Equal(gems, InventoryManager.Instance.GetGoodsQuantity(GoodsType.Diamond));
    }

    [Fact]
    public void WhoNoLongerKeepsFilmsIsAskedBeforeTheyGo()
    {
        // The order matters: the first two must be deleted, and files[2..] is what must be left.
        // Another language, an unfinished .new file and another number are not touched.
        string[] files = ["88001jp.mp4", "88001kr.mp4", "88001en.mp4", "88001jp.mp4.new", "0kr.mp4"];
        Directory.CreateDirectory(Movies.mOvaPath);
        foreach (string file in files)
            File.WriteAllText(Path.Combine(Movies.mOvaPath, file), "");
        UIManager.Instance.OpenModalWindow<UIWindowOva>();
        Toggle keep = WaitFor<UIWindowOva>().Node.Get<UIOvaSaveSwitch>(Search.Below)!.mToggleSaveOva;

        Touch.Click(keep.Node);
        // Closing the question means no, so the switch must still be on and the film still there.
        WaitFor<UIWindowDialogCommon>().OnClose();
        visit.App.StepFor(0.5f);
        Assert.True(keep.On && Movies.IsExistOvaFile(FILM));
        Touch.Click(keep.Node);
        WaitFor<UIWindowDialogCommon>().OnConfirmClick();
        visit.App.StepFor(0.5f);
        Assert.False(keep.On);
        // Both sides are sorted because GetFiles promises no order.
        Assert.Equal(files[2..].Order(), Directory.GetFiles(Movies.mOvaPath).Select(Path.GetFileName).Order());

        Ask();
        visit.WaitFor(Movies.IsPlaying, "the film");
        Assert.False(Movies.IsExistOvaFiles());
        // Whatever has to be said now must be seen.
        Assert.Equal(SortingLayerType.Top, UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, "News")!.mCurrentLayer);
    }

    /// <summary>
    /// Status 0 makes Station throw, 404 is refused by the server, and 200 brings a page where a
    /// film should be. The last case shows that a good status alone must not be enough to keep the
    /// answer.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(404, "")]
    [InlineData(200, "<html>Welcome to the station. Please log in.")]
    public void WhatIsNoFilmIsNeitherKeptNorPlayed(int status, string answer)
    {
        visit.App.Http.Route($"{GameConfiguration.HOME}/content/films", new Station(status, answer));

        UIManager.Instance.OpenModalWindow<UIWindowOva>();
        FirstFilm();
        Ask();
        WaitFor<UINetworkErrorPopup>();

        Assert.Null(StageGame.Open<UIWindowOvaDown>());
        Assert.True(IsMusicHeard);
        Assert.False(Movies.IsPlaying() || Movies.IsExistOvaFile(FILM));
        // A failed attempt must not use up the film: it still counts as new, unlike after the
        // showing in the first test.
        Assert.True(MoviePlayerManager.IsExistNewOva(0));
    }

    [Fact]
    public void WhoDoesNotWantToWaitGoesBackToTheList()
    {
        visit.App.Http.Route($"{GameConfiguration.HOME}/content/films", new SlowLine());
        UIManager.Instance.OpenModalWindow<UIWindowOva>();
        // The steps of Ask are written out here, so that Patience can change between the question
        // and the download.
        Touch.Click(FirstFilm().mBtn.Node);
        UIWindowDialogUpdate question = WaitFor<UIWindowDialogUpdate>();
        // Nothing comes over this line, and the game needn't stand still for it.
        visit.App.Http.Patience = 0;
        visit.Click(question, "download");

        visit.Click(WaitFor<UIWindowOvaDown>(), "cancel");
        visit.App.StepFor(0.5f);

        Assert.IsType<UIWindowOva>(UIManager.Instance.GetTopUI());
        // Cancelling aborts the call, and that must not be reported as a network error.
        Assert.Null(StageGame.Open<UINetworkErrorPopup>());
        Assert.True(IsMusicHeard);
    }

    [Fact]
    public void AFilmThatNeverBeginsLeavesTheScreen()
    {
        visit.App.Video.Decoder = new StuckDecoder();
        // Stays null until the callback answers. Assert.False refuses null too, so the callback
        // must really have come.
        bool? hasBegun = null;

        Movies.StreamingPlayMovie(FILM, answer => hasBegun = answer);
        visit.WaitFor(() => Movies.IsPlaying(), "the film");
        Assert.True(Movies.IsExistOvaFile(FILM));
        // Long enough for the player to give up a film that stays in Opening. The fetched file,
        // which was there a moment ago, must go with it.
        visit.App.StepFor(11);

        Assert.False(hasBegun);
        Assert.False(Movies.IsPlaying() || Movies.IsExistOvaFile(FILM));
    }

    /// <summary>
    /// Single throws when no row or more than one can be pressed, so the tests depend on the
    /// progress set in the constructor opening exactly one film.
    /// </summary>
    private UIScrollItemOva FirstFilm() =>
        WaitFor<UIWindowOva>().Node.GetAll<UIScrollItemOva>().Single(row => row.mBtn.Enabled);

    /// <summary>Plays the only open film, which has to be fetched.</summary>
    private void Ask()
    {
        Touch.Click(FirstFilm().mBtn.Node);
        visit.Click(WaitFor<UIWindowDialogUpdate>(), "download");
    }

    /// <summary>A network that doesn't lead to the world.</summary>
    private sealed class Station(int status, string answer) : IHttpTransport
    {
        /// <summary>
        /// Turns each character into one byte, which suits the plain ASCII answers above.
        /// </summary>
        public Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort) =>
            status == 0 ? throw new IOException("The connection was reset.") : Task.FromResult(new HttpReply(status, [.. answer.Select(it => (byte)it)]));
    }

    private sealed class SlowLine : IHttpTransport
    {
        public async Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
        {
            // This wait can end just by the abort, which throws, so the line below is there for
            // the compiler, which wants a result or an exception.
            await Task.Delay(Timeout.Infinite, abort);
            throw new IOException();
        }
    }

    private sealed class StuckDecoder : IVideoDecoder
    {
        public IFilm Open(string address) => new StuckFilm();
        public IFilm Open(VideoClip clip) => new StuckFilm();
        public void Dispose() { }
    }

    private sealed class StuckFilm : IFilm
    {
        /// <summary>
        /// It never leaves Opening and never has a frame, so the player can learn from nothing but
        /// the clock that it won't begin.
        /// </summary>
        public FilmState State => FilmState.Opening;
        public int Width => 0;
        public int Height => 0;
        public float Length => 0;
        public float Position { get; set; }
        public bool Paused { set { } }
        public float Volume { set { } }
        public bool HasNewFrame => false;
        public void CopyFrame(Span<byte> pixels) { }
        public void Dispose() { }
    }
}
