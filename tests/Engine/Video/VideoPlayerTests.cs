/*
 * Plays a short film made by the tests through the real decoder, from memory, from a file and from
 * a local server. Decoding takes real time, so RunUntil sleeps and runs the app by turns until a
 * condition holds or patience ends. The film's red grows with its time, so Shown can tell from one
 * pixel which moment is on the screen. The constructor catches log lines and the results of Ended,
 * which the tests compare.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Scenes;
using SkiaSharp;

namespace Tests.Engine.Video;

/// <summary>Films as they are really decoded, in real time.</summary>
public sealed class VideoPlayerTests : AppTest
{
    private const int PATIENCE_SECONDS = 20;

    private static readonly byte[] Film = TestFilm.Make(64, 48, 1, (canvas, time) => canvas.Clear(ColorAt(time)));

    private readonly List<string> log = [];
    private readonly List<bool> ends = [];
    private readonly VideoPlayer player;

    public VideoPlayerTests()
    {
        // Set before the video is opened, so that lines from the opening are caught too.
        app.LogSink = (level, line) => log.Add($"{level}: {line}");
        app.Video.Open();
        player = Add();
        player.Ended.Add(ends.Add);
    }

    [Fact]
    public void TwoPlayAtOnceUpToTheirEnds()
    {
        VideoPlayer other = Add();
        other.Address = Save("other.avi", Film);
        player.Clip = new VideoClip("film", Film);
        HashSet<SKColor> seen = [];
        HashSet<SKColor> seenInOther = [];

        player.Play();
        other.Play();
        Assert.True(RunUntil(() =>
        {
            seen.Add(Shown(player));
            seenInOther.Add(Shown(other));
            // Nobody listens to the end of the other film, so it is read from Prepared turning
            // false.
            return ends.Count > 0 && !other.Prepared;
        }));

        Assert.Equal([true], ends);
        // Black from before the first picture may be one of the colours, so more than two means at
        // least two moments of the film.
        Assert.True(seen.Count > 2, $"{seen.Count} pictures");
        Assert.True(seenInOther.Count > 2, $"{seenInOther.Count} pictures in the other one");
        Assert.Null(player.Picture!.Page);
        Assert.Empty(log);
    }

    [Fact]
    public void AHaltedFilmShowsThePlaceItIsSetTo()
    {
        player.Clip = new VideoClip("film", Film);
        player.Play();
        player.Paused = true;
        Assert.True(RunUntil(() => player.Prepared));
        Assert.Equal((64, 48), (player.Size.X, player.Size.Y));
        Assert.Equal(1, player.Length, 0.05);

        player.Position = 0.6f;

        // Red is 150 at 0.6 s, and the allowed 25 is what it gains in 0.1 s. So pictures from 0.5
        // to 0.7 s pass.
        Assert.True(RunUntil(() => Math.Abs(Shown(player).Red - ColorAt(0.6f).Red) <= ColorAt(0.1f).Red), $"{Shown(player)}");
        Assert.Equal(0.6, player.Position, 0.1);
        Assert.False(player.Playing);
        player.Stop();
        Assert.Equal([true], ends);
    }

    [Fact]
    public void ALoopEndsOnlyWhenItIsNoLongerWanted()
    {
        player.Clip = new VideoClip("film", Film);
        player.Loop = true;
        int rounds = 0;
        float last = 0;

        player.Play();
        Assert.True(RunUntil(() =>
        {
            // Only a fall of more than half a second is a new round, such as from 0.95 to 0.02. A
            // small step back isn't.
            rounds += player.Position < last - 0.5f ? 1 : 0;
            last = player.Position;
            // Red above 50 means more than 0.2 s into the third round, so Loop is turned off in
            // the middle of it and not at a seam.
            return rounds == 2 && Shown(player).Red > 50;
        }));
        Assert.Empty(ends);
        player.Loop = false;

        Assert.True(RunUntil(() => ends.Count > 0));
        Assert.Equal([true], ends);
    }

    [Fact]
    public async Task PlaysFromAnAddress()
    {
        using TcpListener server = new(IPAddress.Loopback, 0);
        server.Start();
        Task serving = Serve(server);
        // Port 0 lets the system choose, so the address can be put together only after Start.
        player.Address = $"http://{server.LocalEndpoint}/film.avi";

        player.Play();
        bool hasPlayed = RunUntil(() => Shown(player).Red > 50);
        player.Stop();
        // Ends the accept that Serve is waiting in, and without this the await below would never
        // return. The result is checked only after all is shut down.
        server.Stop();
        await serving;

        Assert.True(hasPlayed);
    }

    [Theory]
    [InlineData("", null)]
    [InlineData("missing.avi", null)]
    [InlineData("empty.mp4", "")]
    [InlineData("text.mp4", "This is no film.")]
    public void WhatIsNoFilmEndsBeforeItBegins(string name, string? content)
    {
        player.Address = content == null ? name : Save(name, Encoding.UTF8.GetBytes(content));
        // A film that fails must end in spite of Loop and not be tried over and over.
        player.Loop = true;

        player.Play();
        // Even a hopeless film doesn't end inside Play: the handler is called later, while the app
        // runs.
        Assert.Empty(ends);

        Assert.True(RunUntil(() => ends.Count > 0));
        Assert.Equal([false], ends);
    }

    [Fact]
    public void WithoutTheLibraryEveryFilmEndsAndTheLogSaysItOnce()
    {
        app.Video.Decoder = new VlcDecoder(app, "libnowhere.so");
        player.Clip = new VideoClip("film", Film);

        player.Play();
        // Each Play reports its own failure, but the two together leave a single line in the log.
        Assert.True(RunUntil(() => ends.Count == 1));
        player.Play();
        Assert.True(RunUntil(() => ends.Count == 2));

        Assert.Equal([false, false], ends);
        Assert.Contains("libnowhere.so is missing", Assert.Single(log));
    }

    /// <summary>
    /// 0.2 s gives a red of 50 and 1 s gives 250, which still fits a byte.
    /// </summary>
    private static SKColor ColorAt(float time) => new((byte)(time * 250), 100, 50);

    private static SKColor Shown(VideoPlayer player)
    {
        // Black has no red, so a test that waits for red can't be satisfied before the first
        // picture is there.
        if (player.Node.Get<Picture>()!.Page == null)
            return SKColors.Black;
        using SKBitmap picture = Screenshot.Take(player.Node);
        return picture.GetPixel(picture.Width / 2, picture.Height / 2);
    }

    private VideoPlayer Add()
    {
        Node node = new("film", app.Root);
        node.Add<Picture>();
        return node.Add<VideoPlayer>();
    }

    private string Save(string name, byte[] content)
    {
        string path = Path.Combine(app.Storage.Cache, name);
        File.WriteAllBytes(path, content);
        return path;
    }

    /// <summary>
    /// Gives up after 2000 rounds of at least 10 ms, 20 s or more. The condition is asked once more
    /// at the end, so it must still hold when it is called again right after coming true.
    /// </summary>
    private bool RunUntil(Func<bool> done)
    {
        for (int i = 0; i < PATIENCE_SECONDS * 100 && !done(); i++)
        {
            Thread.Sleep(10);
            app.Run(10_000);
        }
        return done();
    }

    /// <summary>Hands the film to everyone who comes, until the server is stopped.</summary>
    private static async Task Serve(TcpListener server)
    {
        // Stopping the listener makes the waiting accept throw, which is the way out of the
        // endless loop. A connection that breaks off ends it too.
        try
        {
            while (true)
            {
                using TcpClient client = await server.AcceptTcpClientAsync();
                NetworkStream stream = client.GetStream();
                // Waits for the beginning of a request but doesn't look at it: whatever is asked
                // for, the answer is the whole film.
                await stream.ReadAtLeastAsync(new byte[1024], 16);
                await stream.WriteAsync(Encoding.ASCII.GetBytes(
                    $"HTTP/1.1 200 OK\r\nContent-Type: video/x-msvideo\r\nContent-Length: {Film.Length}\r\nConnection: close\r\n\r\n"));
                await stream.WriteAsync(Film);
            }
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException or IOException)
        {
        }
    }
}
