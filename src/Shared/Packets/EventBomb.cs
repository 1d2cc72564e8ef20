namespace Shared.Packets;

/// <summary>The answer to who opens a strongbox with the bombs he found.</summary>
public sealed class RSEventBombPacketBody : PacketBody
{
    /// <summary>Strongboxes opened.</summary>
    public short buyCnt;
    public int bombCnt;
    public RewardItem[] received = [];
}
