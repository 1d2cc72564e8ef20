using MessagePack;

namespace Desktop;

/// <summary>
/// Sends calls to the address that every game knows to a server elsewhere, and lets the game go on asking there. What that one
/// takes for its own address may hold only on its machine, when a proxy stands before it.
/// </summary>
internal sealed class Detour(string server, IHttpTransport net) : IHttpTransport
{
    public Detour(string server) : this(server, new NetTransport())
    {
    }

    /// <exception cref="UsageException">It is no address of a server.</exception>
    public static string? CheckAddress(string? server) =>
        server == null || (Uri.TryCreate(server, UriKind.Absolute, out Uri? address) && address.Scheme is "http" or "https")
            ? server
            : throw new UsageException($"--server wants an address such as http://name:7450, not \"{server}\".");

    public async Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
    {
        HttpReply reply = await net.Send(call with { Address = new Uri(new Uri(server), call.Address.PathAndQuery) }, progress, abort)
            .ConfigureAwait(false);
        // All else that is fetched from there is content.
        bool isServerInfo = call.Body == null && reply.Status == 200 && !call.Address.AbsolutePath.StartsWith("/content/", StringComparison.Ordinal);
        return isServerInfo ? reply with { Data = LeadHere(reply.Data) } : reply;
    }

    private byte[] LeadHere(byte[] told)
    {
        try
        {
            if (PacketCodec.Read<DomainInfo>(told) is not { } info)
                return told;
            (info.service, info.resource) = (Here(info.service), Here(info.resource));
            foreach (Shared.Packets.Version version in info.versions)
                version.resource = Here(version.resource);
            return PacketCodec.Write(info);
        }
        catch (MessagePackSerializationException)
        {
            // Somebody else answered. The game notes what it can't read.
            return told;
        }
    }

    private string Here(string told) => Uri.TryCreate(told, UriKind.Absolute, out Uri? address)
        ? new Uri(server).GetLeftPart(UriPartial.Authority) + address.AbsolutePath.TrimEnd('/')
        : told;
}
