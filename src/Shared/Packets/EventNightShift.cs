namespace Shared.Packets;

/// <summary>How far the player is in the night shift. <see cref="EventData.last"/> is the row of today's tasks.</summary>
public static class NightShiftCells
{
    public const int CELLS = 0;

    /// <summary>Those taken for points.</summary>
    public const int GIFTS = 1;

    /// <summary>What was found today for each task.</summary>
    public const int FOUND = 2;

    /// <summary>The blocks of the tasks that were paid.</summary>
    public const int PAID = 3;

    /// <summary>In <see cref="CELLS"/>, behind the end of the day.</summary>
    public const int POINTS = 1;
}

/// <summary>Takes the gift for a task of the night shift.</summary>
public sealed class RQEventNightShiftQuestRewardPacketBody : PacketBody
{
    /// <summary>The task's place among today's.</summary>
    public short type;
}

public sealed class RSEventNightShiftQuestRewardPacketBody : RSEventGiftPacketBody;

/// <summary>Takes the gift for a number of points.</summary>
public sealed class RQEventNightShiftRewardPacketBody : PacketBody
{
    public short id;
}

public sealed class RSEventNightShiftRewardPacketBody : RSEventGiftPacketBody;
