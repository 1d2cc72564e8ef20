using Server.Player;
using Server.Requests;
using static Server.Events.EventPlays;

namespace Server.Events;

/// <summary>A board game. Each day brings one throw, and mirror balls found in stages bring more.</summary>
internal sealed class Marble() : EventRules(LimitedEvent.MARBLE)
{
    private const int SIDES = 6;

    /// <summary>The first cell of the board.</summary>
    private const int START = 1001;

    // In the second list; the third one holds the gifts taken.
    private const int PLACE = 0;
    private const int BALLS = 1;
    private const int TICKETS = 2;
    private const int DICE = 3;
    private const int THROWS = 4;

    [Operation("api/event/marble/add")]
    public static RSEventMarbleAddPacketBody TakeDice(Call call, RQEventMarbleAddPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.MARBLE);
        ContentsConfiguration rules = call.Tables.ContentsConf!;
        TakeTicket(own.data[1], asked.dice, TICKETS, DICE, own.data[1][BALLS], rules.eMarbleRequire, rules.eMarbleProvision);
        return new RSEventMarbleAddPacketBody { data = own };
    }

    [Operation("api/event/marble/gacha", IsUnique = true)]
    public static RSEventMarbleGachaPacketBody Throw(Call call, RQEventMarbleGachaPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.MARBLE);
        List<long> cells = own.data[1];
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
            own, own.data[2], asked.count, gift.index > 0 && own.last >= asked.count, gift.rewardId, gift.rewardCount);
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [START, 0, 0, 0, 0], []];

    protected override void StartDay(Call call, EventMasterData plan, EventData own)
    {
        own.data[1][BALLS] = own.data[1][TICKETS] = 0;
        own.data[1][DICE] = 1;
    }

    protected override void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon) =>
        own.data[1][BALLS] += Math.Max((short)0, played.mirrorBallCnt);

    /// <summary>The figure walks, and what it comes to may send it on, once.</summary>
    private static RewardItem[] Walk(Call call, EventData own, int steps)
    {
        EventMarbleBoard[] board = [.. call.Tables.Rows<EventMarbleBoard>().OrderBy(row => row.index)];
        EventMarbleBoard cell = Step(own, board, steps);
        if (cell.cellType is MarbleBoardCellType.FORWARD or MarbleBoardCellType.BACK)
            cell = Step(own, board, cell.cellType == MarbleBoardCellType.BACK ? -Math.Abs(cell.parameter) : Math.Abs(cell.parameter));
        if (cell.cellType == MarbleBoardCellType.DICE)
            own.data[1][DICE] += cell.parameter;
        return cell.itemId > 0 ? call.GiveAll(cell.itemId, cell.count) : [];
    }

    private static EventMarbleBoard Step(EventData own, EventMarbleBoard[] board, int steps)
    {
        int place = (int)own.data[1][PLACE] - START + steps;
        if (place >= board.Length)
            own.last++;
        place = (place + board.Length) % board.Length;
        own.data[1][PLACE] = START + place;
        return board[place];
    }
}
