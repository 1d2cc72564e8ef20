namespace Shared.Packets;

/// <summary>Opens a capsule.</summary>
public sealed class RQEventCapsulePacketBody : PacketBody
{
    /// <summary>0 for using skills, 1 for an advert.</summary>
    public short type;

    /// <summary>Which draw of the day it is, from 1.</summary>
    public short no;

    public override string SignedText(long userKey) => $"{userKey}.{type}.{no}";
}

public sealed class RSEventCapsulePacketBody : RSEventDrawPacketBody;
