namespace Shared.Packets;

/// <summary>All friends, and who wants to become one.</summary>
public sealed class RSFriendAllPacketBody : PacketBody
{
    public FriendData[] friends = [];

    /// <summary>Whom the player asked.</summary>
    public FriendData[] requests = [];

    /// <summary>Who asked him.</summary>
    public FriendData[] receives = [];
    public long hsRefresh;
    public short hsCnt;

    /// <summary>When the gift for friends of a social network was last taken, in server seconds.</summary>
    public long snsFriendRwd;
}
