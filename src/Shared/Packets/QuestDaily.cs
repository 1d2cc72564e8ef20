namespace Shared.Packets;

/// <summary>The quests of each day, and when they end, in server seconds.</summary>
public sealed class RSQuestListDailyPacketBody : PacketBody
{
    public long[] expires = [];
    public int[][] quests = [];
}
