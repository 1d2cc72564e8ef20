using Server.Player;
using static Server.Events.EventPlays;
using static Shared.Packets.BingoCells;

namespace Server.Events;

/// <summary>A card of nine tasks each day. Lines of it earn something.</summary>
internal sealed class Bingo() : QuestEvent(LimitedEvent.BINGO)
{
    /// <summary>Today's card; empty while there is none.</summary>
    public static List<List<long>> CardOf(Call call) => call.FindEvent(LimitedEvent.BINGO) is { } plan ? Find(call, plan).data : [];

    public static RewardItem[] TakeGift(Call call, int index)
    {
        EventData own = call.Enter(LimitedEvent.BINGO);
        EventBingoRewardTable line = call.Tables.GetBingoRewardTable((int)own.data[CARD][0])?.Find(row => row.index == index) ?? default;
        // The last one is for the whole card, and names no tasks.
        bool isFull = line.questList is { Length: > 0 } tasks
            ? tasks.All(task => own.data[DONE].Contains(task))
            : own.data[DONE].Count == own.data[COUNTS].Count;
        return call.GiveOnce(own.data[PAID], index, line.index > 0 && isFull, line.rewardId, line.rewardCount);
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [], [], []];

    protected override void StartDay(Call call, EventMasterData plan, EventData own)
    {
        int card = call.Tables.GetBingoCard(call.Today - call.DayOf(plan.begin));
        own.data = [[card], [.. (call.Tables.GetBingoQuestTable(card) ?? []).Select(_ => 0L)], [], []];
        base.StartDay(call, plan, own);
    }

    protected override IReadOnlyList<QuestBaseTable> Quests(Call call, EventData own) =>
        call.Tables.GetBingoQuestTable((int)own.data[CARD][0]) ?? [];

    protected override void End(Call call, EventData own, QuestBaseTable quest) => own.data[DONE].Add(quest.index);

    protected override void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon) =>
        Count(call, own, played.bingo, played.bingoCnt);
}
