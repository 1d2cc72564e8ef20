namespace Shared.Packets;

/// <summary>Changes the picture that others see.</summary>
public sealed class RQUserAvatarPacketBody : PacketBody
{
    public short charId;
}
