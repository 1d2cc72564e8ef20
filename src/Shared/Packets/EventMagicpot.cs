namespace Shared.Packets;

/// <summary>Takes what goes into the magic pot.</summary>
public sealed class RQEventMagicpotAddPacketBody : PacketBody
{
    /// <summary>0 for broken blocks, 1 for an advert.</summary>
    public short type;

    /// <summary>How many of the kind there are today with this one.</summary>
    public short no;
}

public sealed class RSEventMagicpotGetPacketBody : RSEventPacketBody;

/// <summary>Brews something.</summary>
public sealed class RQEventMagicpotGacahPacketBody : PacketBody
{
    /// <summary>The pot.</summary>
    public short type;
}

public sealed class RSEventMagicpotGacahPacketBody : RSEventDrawPacketBody;
