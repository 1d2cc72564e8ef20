using Server.Player;
using static Server.Events.EventPlays;
using static Shared.Packets.CapsuleCells;

namespace Server.Events;

/// <summary>Six capsules a day. Some are opened by using skills, the others by adverts.</summary>
internal sealed class Capsules() : EventRules(LimitedEvent.CAPSULE)
{
    [Operation("api/event/capsule/gacha")]
    public static RSEventCapsulePacketBody Open(Call call, RQEventCapsulePacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.CAPSULE);
        List<long> cells = own.data[COUNTS];
        int[] needed = call.Tables.ContentsConf!.eCapsuleRequire!;
        EventCapsuleTable[] capsules = [.. call.Tables.Rows<EventCapsuleTable>().Where(row => !own.data[OPENED].Contains(row.index))];
        Demand(capsules.Length > 0 && asked.no == cells[BY_SKILL] + cells[BY_ADVERT] + 1);
        if (asked.type == RQEventCapsulePacketBody.BY_ADVERT)
        {
            Demand(cells[BY_ADVERT] < call.Tables.Rows<EventCapsuleTable>().Count() - needed.Length);
            cells[BY_ADVERT]++;
        }
        else
        {
            Demand(cells[BY_SKILL] < needed.Length && cells[SKILLS] >= needed[cells[BY_SKILL]]);
            cells[BY_SKILL]++;
        }
        EventCapsuleTable capsule = capsules[call.Dice.Next(capsules.Length)];
        own.data[OPENED].Add(capsule.index);
        return new RSEventCapsulePacketBody { data = own, picked = capsule.index, received = call.GiveAll(capsule.itemId, capsule.itemCount) };
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [0, 0, 0], []];

    protected override void StartDay(Call call, EventMasterData plan, EventData own) => (own.data[COUNTS], own.data[OPENED]) = ([0, 0, 0], []);

    protected override void Hear(Call call, EventData own, QuestSubType what, long amount, int condition)
    {
        if (what == QuestSubType.UseSkill)
            own.data[COUNTS][SKILLS] += amount;
    }
}
