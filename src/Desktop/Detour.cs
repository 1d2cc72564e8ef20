namespace Desktop;

/// <summary>Sends calls to the address that every game knows to a server elsewhere.</summary>
internal sealed class Detour(string server, IHttpTransport? net = null) : IHttpTransport
{
    private readonly IHttpTransport net = net ?? new NetTransport();
    private Uri home = new(server);

    /// <exception cref="UsageException">It is no address of a server.</exception>
    public static string? CheckAddress(string? server) =>
        server == null || (Uri.TryCreate(server, UriKind.Absolute, out Uri? address) && address is { Scheme: "http" or "https", PathAndQuery: "/" })
            ? server
            : throw new UsageException($"--server wants an address such as http://name:7450, not \"{server}\".");

    public async Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
    {
        Uri address = new(home, call.Address.PathAndQuery);
        HttpReply reply = await net.Send(call with { Address = address }, progress, abort).ConfigureAwait(false);
        // Many a proxy leads whoever asks without HTTPS there. On such a way a question arrives, but nothing that is sent along.
        if (reply.From is { Scheme: "https" } from && home.Scheme == "http" && from.Host == home.Host)
            home = new Uri(from.GetLeftPart(UriPartial.Authority));
        return reply;
    }
}
