namespace Shared.Packets;

/// <summary>Lets the player sign in to his account in one more way.</summary>
public sealed class RQBAccountLinkPacket : PacketBody
{
    public short link;
    public string token = "";
    public string uid = "";
    public string udid = "";
}

/// <summary>Tells about the account that this way already leads to.</summary>
public sealed class RSAccountLinkPacketBody : PacketBody
{
    /// <summary>Below 0 when there is none.</summary>
    public short lv;
    public string name = "";
}
