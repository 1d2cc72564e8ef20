namespace Shared.Packets;

/// <summary>Takes what lies in a letter, or in all of them.</summary>
public sealed class RQMailOpenPacketBody : PacketBody
{
    // What it is. Both come back with the answer.
    public bool isPackage;
    public bool isTheme;

    /// <summary>The helper that was chosen, where a letter leaves the choice; else 0.</summary>
    public int summon;

    /// <summary>0 for all.</summary>
    public long mailId;
}

public sealed class RSMailOpenPacketBody : PacketBody
{
    public RewardItem[] received = [];
    public bool isPackage;
    public bool isTheme;
}
