namespace Shared.Packets;

/// <summary>Asks for all that the player owns.</summary>
public sealed class RQUserDetailPacketBody : PacketBody
{
    public int battleId;
}

/// <summary>What the login tells about goods, errands and quests, without the rest.</summary>
public sealed class RSUserDetailPacketBody : PacketBody
{
    public int itemCount;

    /// <summary>When today's errands end, in server seconds.</summary>
    public long fsmExpire;
    public short[] battleFreeRwds = [];
    public short[] battlePaidRwds = [];
    public InvenChar[] chars = [];
    public InvenItem[] items = [];
    public ShopLimit[] shopLimits = [];
    public SubMission[] fsmToday = [];
    public SubMission[] fsmTomorrow = [];

    /// <summary>The quests of each day, and when they end.</summary>
    public int[][] questDailyMasters = [];
    public long[] questDailyExpires = [];
    public QuestData[] quests = [];
}
