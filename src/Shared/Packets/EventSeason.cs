namespace Shared.Packets;

/// <summary>How far the player is with the season's picture.</summary>
public static class SeasonCells
{
    /// <summary>Its first cell counts the pieces that wait to be laid.</summary>
    public const int PIECES = 0;

    /// <summary>How far each quest is, in the order of their rows.</summary>
    public const int COUNTS = BingoCells.COUNTS;

    /// <summary>The quests that have paid.</summary>
    public const int PAID = 2;
    public const int PICTURE = 3;

    // In PICTURE: the last piece that was laid, and whether the whole picture has paid.
    public const int UNCOVERED = 0;
    public const int REWARDED = 1;
}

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
