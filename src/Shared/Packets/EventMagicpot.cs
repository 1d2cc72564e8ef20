namespace Shared.Packets;

/// <summary>What the player has for the magic pot.</summary>
public static class MagicPotCells
{
    public const int SPOONFULS = 1;
    public const int TODAY = 2;

    // In TODAY: pieces cleared, steps that they have paid, and adverts.
    public const int PIECES = 0;
    public const int STEPS = 1;
    public const int ADVERTS = 2;
    public const int MOST_ADVERTS = 3;
}

/// <summary>Takes what goes into the magic pot.</summary>
public sealed class RQEventMagicpotAddPacketBody : PacketBody
{
    public const short BY_PIECES = 0;
    public const short BY_ADVERT = 1;

    /// <summary><see cref="BY_PIECES"/> or <see cref="BY_ADVERT"/>.</summary>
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
