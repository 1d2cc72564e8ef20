namespace Shared.Packets;

/// <summary>Sends a heart, takes one, or asks for somebody's friendship.</summary>
public sealed class RQBFriendHeartSendPacketody : PacketBody
{
    /// <summary>The other player; 0 sends to all friends.</summary>
    public long friendKey;

    /// <summary>His id in a social network, when he is asked by that; else 0.</summary>
    public long facebook;
    public int date;
}

public sealed class RSBFriendHeartSendPacketody : PacketBody
{
    /// <summary>The state of the bingo event, when that changed.</summary>
    public List<List<long>> bingoEvent = [];
}

public sealed class RSFriendHeartReceivePacketBody : PacketBody
{
    public int quantity;
    public long heart;

    /// <summary>From when the next heart grows, in server seconds.</summary>
    public long heartRT;
}
