namespace Shared.Packets;

/// <summary>Buys the next piece of the season's picture.</summary>
public sealed class RQEventSeasonPuzzlePieceCompletePacketBody : PacketBody
{
    public int id;
}

public sealed class RSEventSeasonPuzzlePieceCompletePacketBody : RSEventPacketBody;

/// <summary>Takes the gift for the whole picture.</summary>
public sealed class RQEventSeasonPuzzlePieceRewardPacketBody : PacketBody
{
    public int id;
}

public sealed class RSEventSeasonPuzzlePieceRewardPacketBody : RSEventGiftPacketBody;

/// <summary>Takes the pieces for a quest of the season.</summary>
public sealed class RQEventSeasonQuestRewardPacketBody : PacketBody
{
    public int id;
}

public sealed class RSEventSeasonQuestRewardPacketBody : RSEventPacketBody;
