/*
 * Runs requests of app.Http against small in-memory transports and checks how and when they end. A
 * test installs a transport, starts a request, steps the app, then compares outcome, data and
 * sometimes the app's clock. Server chooses its reply by path, Thinker spends real time before
 * echoing the body, and Named replies with its own name, which shows who was asked. The last test
 * goes past app.Http and sends through NetTransport to a socket on this machine.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tests.Engine.Web;

public sealed class HttpTests : AppTest
{
    /// <summary>
    /// A 404 is still an answer with a text, so it ends as Refused, while the exception that Server
    /// throws for /broken ends as Unanswered. Nobody completes the slow reply here, so the 5 second
    /// time-out has to end that call within the 6 seconds stepped.
    /// </summary>
    [Theory]
    [InlineData("http://game/found", HttpOutcome.Done, "found")]
    [InlineData("http://game/missing", HttpOutcome.Refused, "missing")]
    [InlineData("http://game/broken", HttpOutcome.Unanswered, "")]
    [InlineData("http://game/slow", HttpOutcome.Unanswered, "")]
    [InlineData("file:///etc/hostname", HttpOutcome.Unanswered, "")]
    public void TellsApartHowACallEnds(string address, HttpOutcome outcome, string text)
    {
        app.Http.Transport = new Server();
        app.Http.Patience = address.EndsWith("slow") ? 0 : 10;

        using var request = app.Http.Get(address, timeout: 5);

        Assert.True(app.StepUntil(() => request.Finished, seconds: 6));
        Assert.Equal((outcome, text), (request.Outcome, Encoding.UTF8.GetString(request.Data)));
    }

    [Fact]
    public void TimeStandsStillWhileAServerThinks()
    {
        app.Http.Transport = new Thinker();
        using var request = app.Http.Post("http://game/turn", [1, 2], timeout: 1);

        // Thinker takes 50 ms of real time, yet the app's wall clock may move by 0.1 seconds at
        // most, and the 1 second time-out must not strike.
        Assert.True(app.StepToNext());

        Assert.Equal((HttpOutcome.Done, 2), (request.Outcome, request.Data.Length));
        Assert.InRange(app.Now(Clock.Wall), 0, 0.1);
    }

    [Fact]
    public void AnUnansweredCallIsDueAtItsTimeOut()
    {
        app.Http.Transport = new Server();
        app.Http.Patience = 0;
        using var request = app.Http.Get("http://game/slow", timeout: 30);

        Assert.True(app.StepToNext());
        app.Step();

        Assert.Equal((HttpOutcome.Unanswered, "timed out"), (request.Outcome, request.Error));
    }

    /// <summary>The server has dealt with it long before, and whoever goes from one event to the next finds the moment.</summary>
    [Theory]
    [InlineData(4, HttpOutcome.Done)]
    [InlineData(40, HttpOutcome.Unanswered)]
    public void OverABadLineAnAnswerTakesItsTime(float slowness, HttpOutcome outcome)
    {
        app.Http.Transport = new Thinker();
        app.Http.Slowness = slowness;
        using var request = app.Http.Post("http://game/turn", [1, 2], timeout: 10);

        // The end is due at the smaller of slowness and time-out: 4 gives Done between 4 and 4.1
        // seconds, 40 is cut off and ends Unanswered between 10 and 10.1.
        while (!request.Finished)
            Assert.True(app.StepToNext());

        Assert.Equal(outcome, request.Outcome);
        Assert.InRange(app.Now(Clock.Wall), Math.Min(slowness, 10), Math.Min(slowness, 10) + 0.1);
    }

    /// <summary>
    /// The longest fitting route wins, but it must end at a path segment: /files/a.png goes to
    /// "files", /filesystem to "world". Case in scheme and host doesn't matter. Another port or a
    /// longer host name fits no route and falls to Transport.
    /// </summary>
    [Theory]
    [InlineData("http://world.invalid/api/login", "world")]
    [InlineData("HTTP://World.invalid", "world")]
    [InlineData("http://world.invalid/files/a.png", "files")]
    [InlineData("http://world.invalid/filesystem", "world")]
    [InlineData("http://world.invalid:81/api", "network")]
    [InlineData("http://world.invalid.example/api", "network")]
    public void AnAddressChoosesWhoAnswers(string address, string who)
    {
        app.Http.Transport = new Named("network");
        app.Http.Route("http://world.invalid/", new Named("world"));
        app.Http.Route("http://world.invalid/files", new Named("files"));

        using var request = app.Http.Get(address);
        app.Step();

        Assert.Equal(who, Encoding.UTF8.GetString(request.Data));
    }

    [Fact]
    public void AnAbortedCallEndsAtOnceAndStaysSo()
    {
        var server = new Server();
        app.Http.Transport = server;
        var request = app.Http.Post("http://game/slow", [1]);

        request.Abort();
        // The reply comes after the abort, and the steps give it a chance to overwrite the
        // outcome, which it must not do.
        server.Slow.TrySetResult(new HttpReply(200, [1]));
        app.Step(5);

        Assert.Equal((HttpOutcome.Unanswered, 0), (request.Outcome, request.Data.Length));
    }

    /// <summary>Some proxies don't say how long a file is. Whoever waits for it gives up when nothing seems to come.</summary>
    [Fact]
    public async Task AFileOfUnknownLengthIsSeenToCome()
    {
        using TcpListener server = new(IPAddress.Loopback, port: 0);
        // Port 0 lets the system pick a free one, and LocalEndpoint tells which only once the
        // listener has started.
        server.Start();
        Heard heard = new();
        Task<HttpReply> reply = new NetTransport().Send(
            new HttpCall(new Uri($"http://{server.LocalEndpoint}/"), Body: null, new Dictionary<string, string>()), heard, default);
        using (TcpClient line = await server.AcceptTcpClientAsync())
        {
            using StreamReader asked = new(line.GetStream(), leaveOpen: true);
            // Reads the request up to the blank line that ends its headers; null means that the
            // caller has hung up.
            while (await asked.ReadLineAsync() is not (null or ""))
            {
            }
            // Without a Content-Length the body ends where the connection does, so the client is
            // closed right after this. Left open, it would keep the reply from completing.
            await line.GetStream().WriteAsync("HTTP/1.1 200 OK\r\nConnection: close\r\n\r\na film"u8.ToArray());
        }

        Assert.Equal("a film", Encoding.UTF8.GetString((await reply).Data));
        // Strictly between 0 and 1: something has come, but nobody can say that it is complete.
        Assert.InRange(heard.Progress, 0.000001f, 0.999999f);
    }

    /// <summary>
    /// Takes reports directly on the caller's thread. Progress&lt;T&gt; would post them, and the
    /// last one might arrive after the assertion.
    /// </summary>
    private sealed class Heard : IProgress<float>
    {
        public float Progress { get; private set; }
        public void Report(float value) => Progress = value;
    }

    private sealed class Named(string name) : IHttpTransport
    {
        public Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort) =>
            Task.FromResult(new HttpReply(200, Encoding.UTF8.GetBytes(name)));
    }

    /// <summary>Needs longer than thousands of frames without a picture take.</summary>
    private sealed class Thinker : IHttpTransport
    {
        public async Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
        {
            await Task.Delay(50, abort);
            return new HttpReply(200, call.Body!);
        }
    }

    private sealed class Server : IHttpTransport
    {
        /// <summary>
        /// Stays open until a test completes it, and is shared by the /slow calls of one Server.
        /// </summary>
        public TaskCompletionSource<HttpReply> Slow { get; } = new();

        /// <summary>
        /// An unknown path throws right here instead of returning a failed task, so the caller must
        /// cope with a Send that gives no task.
        /// </summary>
        public Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort) =>
            call.Address.AbsolutePath switch
            {
                "/found" => Task.FromResult(new HttpReply(200, "found"u8.ToArray())),
                "/missing" => Task.FromResult(new HttpReply(404, "missing"u8.ToArray())),
                "/slow" => Slow.Task,
                _ => throw new HttpRequestException("no route"),
            };
    }
}
