namespace Shared.Packets;

/// <summary>The player has seen an episode.</summary>
public sealed class RQUserOVAPlaySavePacketBody : PacketBody
{
    public int ovaId;

    public override string SignedText(long userKey) => $"{userKey}.{ovaId}";
}

public sealed class RSUserOVAPlaySavePacketBody : PacketBody
{
    public RewardItem[] received = [];

    /// <summary>The state of the bingo event, when that changed.</summary>
    public List<List<long>> bingoEvent = [];
}
