using System.Text;

namespace Engine.Tests.Web;

public sealed class HttpTests : AppTest
{
    [Theory]
    [InlineData("http://game/found", HttpOutcome.Done, "found")]
    [InlineData("http://game/missing", HttpOutcome.Refused, "missing")]
    [InlineData("http://game/broken", HttpOutcome.Unanswered, "")]
    [InlineData("http://game/slow", HttpOutcome.Unanswered, "")]
    [InlineData("file:///etc/hostname", HttpOutcome.Unanswered, "")]
    public void TellsApartHowACallEnds(string address, HttpOutcome outcome, string text)
    {
        app.Http.Transport = new Server();

        using var request = app.Http.Get(address, timeout: 5);

        Assert.True(app.StepUntil(() => request.Finished, seconds: 6));
        Assert.Equal((outcome, text), (request.Outcome, Encoding.UTF8.GetString(request.Data)));
    }

    [Fact]
    public void AnAbortedCallEndsAtOnceAndStaysSo()
    {
        var server = new Server();
        app.Http.Transport = server;
        var request = app.Http.Post("http://game/slow", [1]);

        request.Abort();
        server.Slow.TrySetResult(new HttpReply(200, [1]));
        app.Step(5);

        Assert.Equal((HttpOutcome.Unanswered, 0), (request.Outcome, request.Data.Length));
    }

    private sealed class Server : IHttpTransport
    {
        public TaskCompletionSource<HttpReply> Slow { get; } = new();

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
