using Server.Player;
using static Server.Events.EventPlays;
using static Shared.Packets.NightShiftCells;

namespace Server.Events;

/// <summary>Three tasks a day, and points for each that was done.</summary>
internal sealed class NightShift() : EventRules(LimitedEvent.NIGHTSHIFT)
{
    private const int POINTS_FOR_TASK = 10;

    [Operation("api/event/nightshift/questreward")]
    public static RSEventNightShiftQuestRewardPacketBody EndTask(Call call, RQEventNightShiftQuestRewardPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.NIGHTSHIFT);
        EventNightShiftQuestTable tasks = Tasks(call, own);
        int task = asked.type;
        Demand(task >= 0 && task < tasks.target!.Length);
        RewardItem[] received = call.GiveOnce(
            own.data[PAID], tasks.target![task], own.data[FOUND][task] >= tasks.require![task], tasks.rewardId![task], tasks.rewardCount![task]);
        own.data[CELLS][POINTS] += POINTS_FOR_TASK;
        return new RSEventNightShiftQuestRewardPacketBody { data = own, received = received };
    }

    [Operation("api/event/nightshift/reward")]
    public static RSEventNightShiftRewardPacketBody TakeGift(Call call, RQEventNightShiftRewardPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.NIGHTSHIFT);
        EventNightShiftTable gift = call.Tables.FindNullableData<EventNightShiftTable>(asked.id) ?? default;
        return call.GiveOnce<RSEventNightShiftRewardPacketBody>(
            own, own.data[GIFTS], gift.index, gift.index > 0 && own.data[CELLS][POINTS] >= gift.requireCount, gift.rewardId, gift.rewardCount);
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0, 0], [], [], []];

    protected override void StartDay(Call call, EventMasterData plan, EventData own)
    {
        EventNightShiftQuestTable tasks = call.Tables.GetNightShiftQuestTable(call.Today);
        own.last = tasks.index;
        own.data[FOUND] = [.. tasks.target!.Select(_ => 0L)];
        own.data[PAID] = [];
    }

    protected override void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon)
    {
        int[] blocks = Tasks(call, own).target!;
        for (int i = 0; i < Math.Min(played.nightblocks?.Length ?? 0, played.nightblocksCnt?.Length ?? 0); i++)
        {
            if (Array.IndexOf(blocks, played.nightblocks![i]) is >= 0 and var task)
                own.data[FOUND][task] += Math.Max(0, played.nightblocksCnt![i]);
        }
    }

    private static EventNightShiftQuestTable Tasks(Call call, EventData own) =>
        call.Tables.FindNullableData<EventNightShiftQuestTable>(own.last) ?? new EventNightShiftQuestTable { target = [] };
}
