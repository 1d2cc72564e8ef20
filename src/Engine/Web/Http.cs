using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Security.Authentication;

namespace Engine.Web;

/// <summary>Calls to servers. Answers arrive in the Pump phase, on the app's own thread, in the order of the calls.</summary>
public sealed class Http : IDisposable
{
    private static readonly Dictionary<string, string> NoHeaders = [];

    private readonly App app = App.Current;
    private readonly List<HttpRequest> running = [];
    private readonly List<(Uri Address, IHttpTransport Transport)> routes = [];

    public Http()
    {
        app.On(Phase.Pump, TakeAnswers);
        app.OnNextDue(TellDue);
        app.BeforeStep(AwaitAnswers);
    }

    /// <summary>Carries every call that has no route of its own.</summary>
    public IHttpTransport Transport { get; set; } = new NetTransport();

    /// <summary>
    /// Real seconds for which a game that is stepped by hand stands still until a call is answered. Its time would
    /// else run out within milliseconds, and on a busy machine a town may take long to open. Set it to 0 where no answer
    /// is to come, or where the test itself gives it.
    /// </summary>
    public float Patience { get; set; } = 60;

    /// <summary>As if somebody had pulled the plug: no call gets anywhere.</summary>
    public bool IsCut { get; set; }

    /// <summary>Seconds that each answer to the calls from now on takes on its way, as over a bad line.</summary>
    public float Slowness { get; set; }

    /// <summary>Seconds more for a single answer, asked for each call in its turn; infinite when none is to come.</summary>
    public Func<Uri, float>? Delay { get; set; }

    /// <summary>Whether a call has a chance: a server on this machine is always there, all others need a network.</summary>
    public bool IsReachable(string address)
    {
        Uri uri = new(address);
        return !IsCut && (uri.IsLoopback || TransportFor(uri) != Transport || NetworkInterface.GetIsNetworkAvailable());
    }

    /// <summary>Hands all calls to an address, and to those below it, to a transport of their own. The longest address wins.</summary>
    public void Route(string address, IHttpTransport transport)
    {
        Uri root = new(address);
        routes.RemoveAll(route => route.Address == root);
        routes.Add((root, transport));
        routes.Sort((a, b) => b.Address.AbsolutePath.Length.CompareTo(a.Address.AbsolutePath.Length));
    }

    /// <param name="timeout">Seconds; 0 waits for ever.</param>
    public HttpRequest Get(string address, float timeout = 0) => Send(address, null, timeout, NoHeaders);

    /// <param name="timeout">Seconds; 0 waits for ever.</param>
    public HttpRequest Post(string address, byte[] body, float timeout = 0,
        IReadOnlyDictionary<string, string>? headers = null) => Send(address, body, timeout, headers ?? NoHeaders);

    /// <summary>Waits until servers have dealt with all calls. Whoever steps the game by hand needn't do so himself.</summary>
    public void AwaitAnswers()
    {
        foreach (HttpRequest request in running)
        {
            TimeSpan left = TimeSpan.FromSeconds(Patience) - Stopwatch.GetElapsedTime(request.Sent);
            if (left > TimeSpan.Zero && !request.Finished && !request.Carried.Wait(left))
                Log.Warn($"No answer from {request.Address} in {Patience} s; the game goes on without it");
        }
    }

    public void Dispose()
    {
        foreach (HttpRequest request in running)
            request.Abort();
        running.Clear();
    }

    private HttpRequest Send(string address, byte[]? body, float timeout, IReadOnlyDictionary<string, string> headers)
    {
        double now = app.Now(Clock.Wall);
        double deadline = timeout > 0 ? now + timeout : double.PositiveInfinity;
        Uri.TryCreate(address, UriKind.Absolute, out Uri? uri);
        float delay = uri == null ? 0 : Delay?.Invoke(uri) ?? 0;
        var request = new HttpRequest { Address = address.Split('?')[0], Deadline = deadline, Arrival = now + Slowness + delay };
        if (IsCut)
            request.Fail("there is no connection");
        else if (uri?.Scheme is "http" or "https")
        {
            running.Add(request);
            HttpCall call = new(uri, body, headers);
            IHttpTransport transport = TransportFor(uri);
            // Elsewhere from the start: a server within the program may do all its work before it first waits.
            request.Carried = Task.Run(() => Carry(transport, call, request));
        }
        else
            request.Fail($"'{address}' is no web address");
        return request;
    }

    private IHttpTransport TransportFor(Uri address)
    {
        foreach ((Uri root, IHttpTransport transport) in routes)
        {
            if (IsBelow(address, root))
                return transport;
        }
        return Transport;
    }

    private static bool IsBelow(Uri address, Uri root)
    {
        string path = root.AbsolutePath.TrimEnd('/');
        return Uri.Compare(address, root, UriComponents.SchemeAndServer, UriFormat.Unescaped, StringComparison.OrdinalIgnoreCase) == 0
            && address.AbsolutePath.StartsWith(path, StringComparison.Ordinal)
            && (address.AbsolutePath.Length == path.Length || address.AbsolutePath[path.Length] == '/');
    }

    private static async Task Carry(IHttpTransport transport, HttpCall call, HttpRequest request)
    {
        try
        {
            request.Answer = new HttpAnswer(await transport.Send(call, request, request.Aborted).ConfigureAwait(false));
        }
        catch (Exception error)
        {
            // Whatever went wrong on the way, the caller must hear that no answer comes.
            // Of a certificate that nobody trusts, only the inner error says so.
            request.Answer = new HttpAnswer(null, error.InnerException is AuthenticationException why ? why.Message : error.Message);
        }
    }

    private void TakeAnswers()
    {
        int kept = 0;
        for (int i = 0; i < running.Count; i++)
        {
            HttpRequest request = running[i];
            if (app.Now(Clock.Wall) >= request.Arrival)
                request.TakeAnswer();
            if (app.Now(Clock.Wall) >= request.Deadline)
                request.Fail("timed out");
            if (request.Finished)
                app.Stir();
            else
                running[kept++] = request;
        }
        running.RemoveRange(kept, running.Count - kept);
    }

    private void TellDue()
    {
        foreach (HttpRequest request in running)
        {
            double due = request.Finished ? 0 : Math.Min(request.Answer != null ? request.Arrival : double.PositiveInfinity, request.Deadline);
            if (double.IsFinite(due))
                app.SetDue(Clock.Wall, (long)Math.Ceiling(due * 1_000_000));
        }
    }
}
