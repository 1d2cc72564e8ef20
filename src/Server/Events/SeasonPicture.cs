using Server.Mail;
using Server.Player;
using Server.Quests;
using static Server.Events.EventPlays;
using static Shared.Packets.SeasonCells;

namespace Server.Events;

/// <summary>Quests earn pieces, and pieces uncover a picture.</summary>
internal sealed class SeasonPicture() : QuestEvent(LimitedEvent.SEASON)
{
    /// <summary>The title of the letters with the gifts for a whole picture.</summary>
    [TextId] private const int FRAMED = 4500016;
    private const int DAYS_TO_TAKE = 60;

    [Operation("api/event/season/questreward")]
    public static RSEventSeasonQuestRewardPacketBody EndQuest(Call call, RQEventSeasonQuestRewardPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.SEASON);
        EventSeasonQuestTable[] quests = Quests(call);
        int place = Array.FindIndex(quests, quest => quest.index == asked.id);
        Demand(place >= 0 && own.data[COUNTS][place] >= quests[place].require && !own.data[PAID].Contains(asked.id));
        own.data[PAID].Add(asked.id);
        own.data[PIECES][0] += quests[place].rewardcount;
        return new RSEventSeasonQuestRewardPacketBody { data = own };
    }

    [Operation("api/event/season/piececomplete")]
    public static RSEventSeasonPuzzlePieceCompletePacketBody Uncover(Call call, RQEventSeasonPuzzlePieceCompletePacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.SEASON);
        var pieces = call.Tables.GetSeasonPieces(Season(call));
        long last = own.data[PICTURE][UNCOVERED];
        int next = last == 0 ? pieces.Keys.Min() : pieces[(int)last].next;
        Demand(next == asked.id && next != 0 && own.data[PIECES][0] >= pieces[next].price);
        own.data[PIECES][0] -= pieces[next].price;
        own.data[PICTURE][UNCOVERED] = next;
        return new RSEventSeasonPuzzlePieceCompletePacketBody { data = own };
    }

    [Operation("api/event/season/piecereward")]
    public static RSEventSeasonPuzzlePieceRewardPacketBody TakeGift(Call call, RQEventSeasonPuzzlePieceRewardPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.SEASON);
        Demand(call.Tables.GetSeasonPieces(Season(call)).TryGetValue((int)own.data[PICTURE][UNCOVERED], out EventSeasonPieceTable last)
            && last.next == 0 && own.data[PICTURE][REWARDED] == 0);
        own.data[PICTURE][REWARDED] = 1;
        EventMasterData plan = call.FindEvent(LimitedEvent.SEASON)!;
        // The window says that all of it comes by mail.
        return new RSEventSeasonPuzzlePieceRewardPacketBody
        {
            data = own,
            received =
            [
                .. plan.rewardItem.Zip(plan.rewardQuantity).SelectMany(it => call.Unpack(it.First, it.Second))
                    .Select(it => call.Mail(it.Item, (int)it.Count, FRAMED, DAYS_TO_TAKE)),
            ],
        };
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], new long[Quests(call).Length], [], [0, 0]];

    protected override IReadOnlyList<QuestBaseTable> Quests(Call call, EventData own) => Quests(call);

    /// <summary>Quests of the season are quests like others, and others count them.</summary>
    protected override void End(Call call, EventData own, QuestBaseTable quest) => call.Report(QuestSubType.CompleteOnce);

    protected override void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon) =>
        Count(call, own, played.season, played.seasonCnt);

    private static int Season(Call call) => call.FindEvent(LimitedEvent.SEASON)!.param1;

    private static EventSeasonQuestTable[] Quests(Call call)
    {
        int season = Season(call);
        return [.. call.Tables.Rows<EventSeasonQuestTable>().Where(quest => quest.group == season).OrderBy(quest => quest.index)];
    }
}
