namespace Shared.Packets;

/// <summary>What the player did at the capsule machine today.</summary>
public static class CapsuleCells
{
    public const int COUNTS = 1;

    /// <summary>The capsules that are out.</summary>
    public const int OPENED = 2;

    // In COUNTS: skills used, and turns of the knob.
    public const int SKILLS = 0;
    public const int BY_SKILL = 1;
    public const int BY_ADVERT = 2;
}

/// <summary>Opens a capsule.</summary>
public sealed class RQEventCapsulePacketBody : PacketBody
{
    public const short BY_SKILL = 0;
    public const short BY_ADVERT = 1;

    /// <summary><see cref="BY_SKILL"/> or <see cref="BY_ADVERT"/>.</summary>
    public short type;

    /// <summary>Which draw of the day it is, from 1.</summary>
    public short no;

    public override string SignedText(long userKey) => $"{userKey}.{type}.{no}";
}

public sealed class RSEventCapsulePacketBody : RSEventDrawPacketBody;
