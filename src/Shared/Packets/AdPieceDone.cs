namespace Shared.Packets;

/// <summary>Takes the pieces for an advert.</summary>
public sealed class RQBAdRewardPacketBody : PacketBody
{
    /// <summary>Which of today's adverts it was, from 1.</summary>
    public short no;

    public override string SignedText(long userKey) => $"{userKey}.{no}";
}

public sealed class RSAdRewardPacketBody : PacketBody
{
    /// <summary>0 when there was nothing.</summary>
    public int pieceId;
    public int quantity;
    public int total;
}
