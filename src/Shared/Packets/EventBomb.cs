namespace Shared.Packets;

/// <summary>What the player's missiles have opened.</summary>
public static class BombCells
{
    public const int MISSILES = 0;

    /// <summary>Strongboxes, of which there are <see cref="BOXES"/>.</summary>
    public const int OPENED = 1;
    public const int BOXES = 20;
}

/// <summary>The answer to who opens a strongbox with the bombs he found.</summary>
public sealed class RSEventBombPacketBody : PacketBody
{
    /// <summary>Strongboxes opened.</summary>
    public short buyCnt;
    public int bombCnt;
    public RewardItem[] received = [];
}
