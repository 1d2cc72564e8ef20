namespace Game.Net;

/// <summary>One request on its way.</summary>
/// <param name="url">What is asked, as "api/stage/start".</param>
/// <param name="envelope">Null for what is sent before anybody has signed in.</param>
/// <param name="callback">Takes the reply's bytes, or null when none came. Called once.</param>
internal sealed class WebRequestEvent(string url, byte[] packet, RQPacket<PacketBody>? envelope, Action<byte[]?> callback)
{
    public string url { get; } = url;
    public byte[] packet { get; private set; } = packet;

    /// <summary>Whether the player goes on meanwhile, without a sign of it.</summary>
    public bool IsAside { get; init; }

    /// <summary>Whether it belongs to a player, and so to his session.</summary>
    public bool HasSession => envelope != null;

    /// <summary>Whether its session had run out once already.</summary>
    public bool IsRenewed { get; private set; }

    /// <summary>When it was asked, in the server's milliseconds, if it is the same that is asked now.</summary>
    public long? MomentOf(string sameUrl, PacketBody sameBody) =>
        url == sameUrl && envelope?.body is { } body && PacketCodec.Write(body).AsSpan().SequenceEqual(PacketCodec.Write(sameBody)) ? envelope.no : null;

    /// <summary>Whether another one was this, asked once more.</summary>
    public bool IsSame(WebRequestEvent other) => envelope != null && url == other.url && envelope.no == other.MomentOf(url, envelope.body!);

    public void Answer(byte[]? data)
    {
        try
        {
            callback(data);
        }
        catch (Exception error)
        {
            // The requests behind it must go on.
            Log.Error($"The answer to {url} could not be used", error);
        }
    }

    /// <summary>Makes it a request of the present session. It stays the same request: its moment and body don't change.</summary>
    public void Renew()
    {
        IsRenewed = true;
        packet = envelope!.ToSerialize();
    }
}
