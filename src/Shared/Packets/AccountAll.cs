namespace Shared.Packets;

/// <summary>All ways in which the player can sign in to his account.</summary>
public sealed class RSAccountAllPacketBody : PacketBody
{
    public AccountData[] accounts = [];
}

/// <summary>One way to sign in.</summary>
public sealed class AccountData
{
    public short loginType;
    public string uid = "";
    public short lv;
}
