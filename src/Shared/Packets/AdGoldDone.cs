namespace Shared.Packets;

/// <summary>Takes the gold for an advert after a stage.</summary>
public sealed class RQBAdGoldDonePacketBody : PacketBody
{
    /// <summary>Which of today's adverts it was, from 1.</summary>
    public short no;
    public int gold;

    public override string SignedText(long userKey) => $"{userKey}.{no}.{gold}";
}

public sealed class RSAdGoldDonePacketBody : PacketBody
{
    public long gold;
}
