namespace Shared.Packets;

/// <summary>Changes the player's name.</summary>
public sealed class RQBUserNameChangePacketBody : PacketBody
{
    public string name = "";
}

public sealed class RSUserNameChangePacketBody : PacketBody
{
    /// <summary>How often it was changed.</summary>
    public int nameCnt;
    public long diamond;
}
