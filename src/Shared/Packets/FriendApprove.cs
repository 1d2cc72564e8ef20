namespace Shared.Packets;

/// <summary>Answers somebody who wants to be a friend.</summary>
public sealed class RQBFriendApprovePacketBody : PacketBody
{
    public long friendKey;

    /// <summary>1 for yes.</summary>
    public short approve;
}
