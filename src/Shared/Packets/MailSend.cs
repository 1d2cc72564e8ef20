namespace Shared.Packets;

/// <summary>Writes to another player.</summary>
public sealed class RQBMailSendPacketody : PacketBody
{
    public long receiver;
    public string content = "";
}
