namespace Shared.Packets;

/// <summary>Who asks, when, and with which version.</summary>
public class PacketBase
{
    public long userKey;

    /// <summary>The moment of the request by the server's clock, in milliseconds.</summary>
    public long no;
    public string version = "";
    public string sessionId = "";
    public string sig = "";
}

/// <summary>A request.</summary>
public sealed class RQPacket<T> : PacketBase where T : PacketBody
{
    public T? body;
}
