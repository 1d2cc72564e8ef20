namespace Shared.Packets;

/// <summary>Plays on after the last move, for goods or for an advert.</summary>
public sealed class RQBStageContinuePacketBody : PacketBody
{
    public short stageId;

    /// <summary>Which continue of this play it is, from 1; 0 for an advert.</summary>
    public short no;

    /// <summary>What the player chose to pay with; 0 for an advert.</summary>
    public short useGold;

    public override string SignedText(long userKey) => $"{userKey}.{stageId}";
}

/// <summary>The answer when goods were paid.</summary>
public sealed class RSStageContinuePacketBody : PacketBody
{
    public long diamond;
    public long gold;
    public short contCnt;
}

/// <summary>The answer when an advert was watched.</summary>
public sealed class RSStageFreeContinuePacketBody : PacketBody
{
    public long adTime;

    /// <summary>How many of today's continues for adverts are used.</summary>
    public short adContUsed;
}
