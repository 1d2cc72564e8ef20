using Server.Player;
using static Server.Events.EventPlays;
using static Shared.Packets.MarbleCells;

namespace Server.Events;

/// <summary>A board game. Each day brings one throw, and rainbow pieces found in stages bring more.</summary>
internal sealed class Marble() : EventRules(LimitedEvent.MARBLE)
{
    private const int SIDES = 6;

    [Operation("api/event/marble/add")]
    public static RSEventMarbleAddPacketBody TakeDice(Call call, RQEventMarbleAddPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.MARBLE);
        ContentsConfiguration rules = call.Tables.ContentsConf!;
        TakeTicket(own.data[CELLS], asked.dice, TICKETS, DICE, own.data[CELLS][RAINBOWS], rules.eMarbleRequire, rules.eMarbleProvision);
        return new RSEventMarbleAddPacketBody { data = own };
    }

    [Operation("api/event/marble/gacha", IsUnique = true)]
    public static RSEventMarbleGachaPacketBody Throw(Call call, RQEventMarbleGachaPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.MARBLE);
        List<long> cells = own.data[CELLS];
        Demand(cells[DICE] > 0 && asked.dice == cells[THROWS] + 1);
        cells[DICE]--;
        cells[THROWS]++;
        int thrown = call.Dice.Next(SIDES) + 1;
        return new RSEventMarbleGachaPacketBody { data = own, picked = thrown, received = Walk(call, own, thrown) };
    }

    [Operation("api/event/marble/reward")]
    public static RSEventMarbleRewardPacketBody TakeGift(Call call, RQEventMarbleRewardPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.MARBLE);
        EventMarble gift = call.Tables.Rows<EventMarble>().FirstOrDefault(row => row.requireCount == asked.count);
        return call.GiveOnce<RSEventMarbleRewardPacketBody>(
            own, own.data[GIFTS], asked.count, gift.index > 0 && own.last >= asked.count, gift.rewardId, gift.rewardCount);
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [START, 0, 0, 0, 0], []];

    protected override void StartDay(Call call, EventMasterData plan, EventData own)
    {
        own.data[CELLS][RAINBOWS] = own.data[CELLS][TICKETS] = 0;
        own.data[CELLS][DICE] = 1;
    }

    protected override void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon) =>
        own.data[CELLS][RAINBOWS] += Math.Max((short)0, played.mirrorBallCnt);

    /// <summary>The figure walks, and what it comes to may send it on, once.</summary>
    private static RewardItem[] Walk(Call call, EventData own, int steps)
    {
        EventMarbleBoard[] board = [.. call.Tables.Rows<EventMarbleBoard>().OrderBy(row => row.index)];
        EventMarbleBoard cell = Step(own, board, steps);
        if (cell.cellType is MarbleBoardCellType.FORWARD or MarbleBoardCellType.BACK)
            cell = Step(own, board, cell.cellType == MarbleBoardCellType.BACK ? -Math.Abs(cell.parameter) : Math.Abs(cell.parameter));
        if (cell.cellType == MarbleBoardCellType.DICE)
            own.data[CELLS][DICE] += cell.parameter;
        return cell.itemId > 0 ? call.GiveAll(cell.itemId, cell.count) : [];
    }

    private static EventMarbleBoard Step(EventData own, EventMarbleBoard[] board, int steps)
    {
        int place = (int)own.data[CELLS][PLACE] - START + steps;
        if (place >= board.Length)
            own.last++;
        place = (place + board.Length) % board.Length;
        own.data[CELLS][PLACE] = START + place;
        return board[place];
    }
}
