using Server.Player;
using Server.Stage;
using static Server.Events.EventPlays;
using static Shared.Packets.WakeCells;

namespace Server.Events;

/// <summary>Each star guest who is content gives a battery for the alarm clock.</summary>
internal sealed class Wake() : EventRules(LimitedEvent.WAKE)
{
    private const short CONTENT = 3;

    [Operation("api/event/wake/gacha")]
    public static RSEventWakePacketBody AddBattery(Call call, RQEventWakePacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.WAKE);
        Demand(SpecialStages.Of(call).grades.GetValueOrDefault(asked.stageId) >= CONTENT && !own.data[BATTERIES].Contains(asked.stageId));
        own.data[BATTERIES].Add(asked.stageId);
        own.last++;
        return new RSEventWakePacketBody { data = own, received = call.Draw(GameTables.WAKE_LOTS).Received };
    }

    [Operation("api/event/wake/reward")]
    public static RSEventWakePacketBody TakeGift(Call call, RQEventWakeRewardPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.WAKE);
        EventWakeTable gift = call.Tables.Rows<EventWakeTable>().FirstOrDefault(row => row.requireCount == asked.count);
        return call.GiveOnce<RSEventWakePacketBody>(
            own, own.data[GIFTS], asked.count, gift.index > 0 && own.last >= asked.count, gift.rewardId, gift.rewardCount);
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [], []];

    protected override void StartDay(Call call, EventMasterData plan, EventData own) => own.data[BATTERIES] = [];
}
