namespace Desktop;

/// <summary>Sends calls to the address that every game knows to a server elsewhere. That one then tells its own address.</summary>
internal sealed class Detour(string server) : IHttpTransport
{
    private readonly NetTransport net = new();

    public Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort) =>
        net.Send(call with { Address = new Uri(new Uri(server), call.Address.PathAndQuery) }, progress, abort);
}
