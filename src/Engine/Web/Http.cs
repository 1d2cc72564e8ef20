namespace Engine.Web;

/// <summary>Calls to servers. Answers arrive in the Pump phase, on the app's own thread.</summary>
public sealed class Http
{
    private static readonly Dictionary<string, string> NoHeaders = [];

    private readonly App app = App.Current;
    private readonly List<HttpRequest> running = [];

    /// <summary>Replace it to answer within the program.</summary>
    public IHttpTransport Transport { get; set; } = new NetTransport();

    public Http() => app.On(Phase.Pump, EndOverdue);

    /// <param name="timeout">Seconds; 0 waits for ever.</param>
    public HttpRequest Get(string address, float timeout = 0) => Send(address, null, timeout, NoHeaders);

    /// <param name="timeout">Seconds; 0 waits for ever.</param>
    public HttpRequest Post(string address, byte[] body, float timeout = 0,
        IReadOnlyDictionary<string, string>? headers = null) => Send(address, body, timeout, headers ?? NoHeaders);

    private HttpRequest Send(string address, byte[]? body, float timeout, IReadOnlyDictionary<string, string> headers)
    {
        double deadline = timeout > 0 ? app.Now(Clock.Wall) + timeout : double.PositiveInfinity;
        var request = new HttpRequest { Deadline = deadline };
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https")
        {
            running.Add(request);
            _ = Carry(request, new HttpCall(uri, body, headers));
        }
        else
            request.Fail($"'{address}' is no web address");
        return request;
    }

    private async Task Carry(HttpRequest request, HttpCall call)
    {
        try
        {
            var reply = await Transport.Send(call, request, request.Aborted).ConfigureAwait(false);
            app.Post(() => request.Finish(reply));
        }
        catch (Exception error)
        {
            // Whatever went wrong on the way, the caller must hear that no answer comes.
            app.Post(() => request.Fail(error.Message));
        }
    }

    private void EndOverdue()
    {
        for (int i = running.Count - 1; i >= 0; i--)
        {
            if (app.Now(Clock.Wall) >= running[i].Deadline)
                running[i].Fail("timed out");
            if (running[i].Finished)
                running.RemoveAt(i);
        }
    }
}
