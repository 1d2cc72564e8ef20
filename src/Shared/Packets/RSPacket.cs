namespace Shared.Packets;

public class RSPacketBase
{
    /// <summary>0, or why the request was refused: a <see cref="ResponseError"/>.</summary>
    public int code;
}

/// <summary>The reply to a request.</summary>
public sealed class RSPacket<T> : RSPacketBase where T : PacketBody
{
    public T? body;
}
