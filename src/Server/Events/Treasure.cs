using Server.Player;
using static Server.Events.EventPlays;
using static Shared.Packets.TreasureCells;

namespace Server.Events;

/// <summary>Chests that open when enough blocks of a kind were found that day.</summary>
internal sealed class Treasure() : EventRules(LimitedEvent.TREASURE)
{
    [Operation("api/event/treasure/gacha")]
    public static RSEventTreasurePacketBody Open(Call call, RQEventTreasurePacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.TREASURE);
        EventTreasureTable chest = call.Tables.Rows<EventTreasureTable>().ElementAtOrDefault(asked.type);
        Demand(chest.index > 0 && own.data[FOUND][asked.type] >= chest.require && !own.data[OPENED].Contains(chest.index));
        own.data[OPENED].Add(chest.index);
        return call.Draw<RSEventTreasurePacketBody>(own, chest.gachaType);
    }

    protected override long[][] Begin(Call call, EventMasterData plan)
    {
        long[] blocks = [.. call.Tables.Rows<EventTreasureTable>().Select(row => (long)row.index)];
        return [[0], blocks, new long[blocks.Length], []];
    }

    protected override void StartDay(Call call, EventMasterData plan, EventData own) =>
        (own.data[FOUND], own.data[OPENED]) = ([.. own.data[BLOCKS].Select(_ => 0L)], []);

    protected override void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon)
    {
        for (int i = 0; i < Math.Min(own.data[FOUND].Count, played.treasureCnt?.Length ?? 0); i++)
            own.data[FOUND][i] += Math.Max((short)0, played.treasureCnt![i]);
    }
}
