namespace Shared.Packets;

/// <summary>The challenge's ranking around the player.</summary>
public sealed class RSChallengeMyRankPacketBody : PacketBody
{
    public List<RankData> myRank = [];
}
