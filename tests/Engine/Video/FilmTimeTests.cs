/*
 * Checks how a player counts the time of a film and how it reports the end, without decoding
 * anything. The constructor collects what Ended passes on: true for a film that ran or was hidden,
 * false for one that never started. Frames of 0.02 s stand for the passing time.
 */
namespace Tests.Engine.Video;

/// <summary>What a player promises, whoever decodes.</summary>
public sealed class FilmTimeTests : AppTest
{
    private readonly List<bool> ends = [];
    private readonly VideoPlayer player;

    public FilmTimeTests()
    {
        player = new Node("film", app.Root).Add<VideoPlayer>();
        player.Ended.Add(ends.Add);
    }

    [Fact]
    public void AnUnseenFilmTakesItsTimeButForThePauses()
    {
        app.Video.UnseenLength = 3;
        app.TimeScale = 0;
        player.Address = "https://films.example/1.mp4";

        player.Play();
        app.Step(50);
        player.Paused = true;
        app.Step(500);
        Assert.Equal(1, player.Position, 0.05);
        player.Paused = false;
        // 50 and 98 frames make 2.96 s, just short of the 3 s, and four more pass it. The 500
        // paused ones don't count, and a TimeScale of 0 doesn't hold the film.
        app.Step(98);
        Assert.Empty(ends);
        app.Step(4);

        Assert.Equal([true], ends);
    }

    [Fact]
    public void WhatDoesNotStartIsGivenUp()
    {
        app.Video.Decoder = new Sleeper();
        player.Address = "https://films.example/1.mp4";

        player.Play();
        // 9.9 s are still borne, and 10.1 s are too long.
        app.Step(495);
        Assert.Empty(ends);
        app.Step(10);

        Assert.Equal([false], ends);
    }

    [Fact]
    public void HidingEndsAFilm()
    {
        player.Address = "https://films.example/1.mp4";
        player.Play();
        app.Step(5);

        player.Node.Active = false;
        app.Step(1000);

        Assert.Equal([true], ends);
    }

    /// <summary>Every film of it stays at its beginning.</summary>
    private sealed class Sleeper : IVideoDecoder, IFilm
    {
        /// <summary>
        /// Tells neither of a start nor of a failure, so only the player's own patience can end the
        /// film.
        /// </summary>
        public FilmState State => FilmState.Opening;
        public int Width => 0;
        public int Height => 0;
        public float Length => 0;
        public float Position { get; set; }
        public bool Paused { get; set; }
        public float Volume { get; set; }
        public bool HasNewFrame => false;

        public IFilm Open(string address) => this;
        public IFilm Open(VideoClip clip) => this;
        public void CopyFrame(Span<byte> pixels) { }
        public void Dispose() { }
    }
}
