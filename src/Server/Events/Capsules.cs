using Server.Player;
using Server.Requests;
using static Server.Events.EventPlays;

namespace Server.Events;

/// <summary>Six capsules a day. Some are opened by using skills, the others by adverts.</summary>
internal sealed class Capsules() : EventRules(LimitedEvent.CAPSULE)
{
    private const short BY_ADVERT = 1;

    // In the second list; the third one holds the capsules opened.
    private const int SKILLS = 0;
    private const int BY_SKILL_COUNT = 1;
    private const int BY_ADVERT_COUNT = 2;

    [Operation("api/event/capsule/gacha")]
    public static RSEventCapsulePacketBody Open(Call call, RQEventCapsulePacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.CAPSULE);
        List<long> cells = own.data[1];
        int[] needed = call.Tables.ContentsConf!.eCapsuleRequire!;
        EventCapsuleTable[] capsules = [.. call.Tables.Rows<EventCapsuleTable>().Where(row => !own.data[2].Contains(row.index))];
        Demand(capsules.Length > 0 && asked.no == cells[BY_SKILL_COUNT] + cells[BY_ADVERT_COUNT] + 1);
        if (asked.type == BY_ADVERT)
        {
            Demand(cells[BY_ADVERT_COUNT] < call.Tables.Rows<EventCapsuleTable>().Count() - needed.Length);
            cells[BY_ADVERT_COUNT]++;
        }
        else
        {
            Demand(cells[BY_SKILL_COUNT] < needed.Length && cells[SKILLS] >= needed[cells[BY_SKILL_COUNT]]);
            cells[BY_SKILL_COUNT]++;
        }
        EventCapsuleTable capsule = capsules[call.Dice.Next(capsules.Length)];
        own.data[2].Add(capsule.index);
        return new RSEventCapsulePacketBody { data = own, picked = capsule.index, received = call.GiveAll(capsule.itemId, capsule.itemCount) };
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [0, 0, 0], []];

    protected override void StartDay(Call call, EventMasterData plan, EventData own) => (own.data[1], own.data[2]) = ([0, 0, 0], []);

    protected override void Hear(Call call, EventData own, QuestSubType what, long amount, int condition)
    {
        if (what == QuestSubType.UseSkill)
            own.data[1][SKILLS] += amount;
    }
}
