namespace Desktop;

/// <summary>Sends calls to the address that every game knows to a server elsewhere.</summary>
internal sealed class Detour(string server) : IHttpTransport
{
    private readonly NetTransport net = new();

    /// <exception cref="UsageException">It is no address of a server.</exception>
    public static string? CheckAddress(string? server) =>
        server == null || (Uri.TryCreate(server, UriKind.Absolute, out Uri? address) && address is { Scheme: "http" or "https", PathAndQuery: "/" })
            ? server
            : throw new UsageException($"--server wants an address such as http://name:7450, not \"{server}\".");

    public Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort) =>
        net.Send(call with { Address = new Uri(new Uri(server), call.Address.PathAndQuery) }, progress, abort);
}
