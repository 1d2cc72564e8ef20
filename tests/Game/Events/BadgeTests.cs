/*
 * Turns each row of one table into a plan and a player's record, then asks UserManager whether
 * that plan deserves its alarm. The constructor loads the tables and fixes the server's clock,
 * since the times in the records only mean something against it. The test writes missions, best
 * stage, plan and record into the shared UserManager before it puts its one question. A new case
 * needs only a new row: the kind, the record's lists, its `last` and the expected answer.
 */
using Game.Tools;

namespace Tests.Game.Events;

/// <summary>When an event has a red dot. The lists of a record stand between bars; T is a time yet to come.</summary>
public sealed class BadgeTests : AppTest
{
    private const long NOW = 1_767_800_000;
    private static UserManager User => UserManager.Instance;

    public BadgeTests()
    {
        LoadedGame.LoadTables();
        User.SetServerTime(NOW);
    }

    /// <summary>
    /// Rows of a kind mostly stand on both sides of a limit, so a shifted comparison shows at once.
    /// BOMB with three boxes open needs 100 * (3 + 1) = 400, hence 399 and 400. Later turns can
    /// cost more than the first: in ROULETTE 5 hearts bring one spin, but 11 don't bring a second,
    /// and in MARBLE 2 rainbows bring one dice, but 4 don't bring another. Where a last list is
    /// filled, as in WAFFLE or TREASURE, it names prizes already taken, which must silence the dot
    /// again.
    /// </summary>
    [Theory]
    [InlineData(LimitedEvent.BINGO, "1||1001,1002|", 0, false)]
    [InlineData(LimitedEvent.BINGO, "1||1001,1002,1003|", 0, true)]
    [InlineData(LimitedEvent.BINGO, "1||1001,1002,1003|101", 0, false)]
    [InlineData(LimitedEvent.BOMB, "399|3", 0, false)] // a hundred more for each box
    [InlineData(LimitedEvent.BOMB, "400|3", 0, true)]
    [InlineData(LimitedEvent.BOMB, "9999|20", 0, false)]
    [InlineData(LimitedEvent.CAPSULE, "T|2,0,0|", 0, false)] // three skills turn the knob
    [InlineData(LimitedEvent.CAPSULE, "T|3,0,0|", 0, true)]
    [InlineData(LimitedEvent.CAPSULE, "1|3,0,0|", 0, false)] // yesterday's
    [InlineData(LimitedEvent.CAPSULE, "T|99,3,0|1001,1002,1003", 0, false)]
    [InlineData(LimitedEvent.FLORIST, "T|9||", 0, false)]
    [InlineData(LimitedEvent.FLORIST, "T|10||", 0, true)]
    [InlineData(LimitedEvent.FLORIST, "T|10|1001|3", 0, false)] // sold out for today
    [InlineData(LimitedEvent.FLORIST, "1|10|1001|3", 0, true)]
    [InlineData(LimitedEvent.FLORIST, "1|45|1001,1002,1003,1006|3,3,2,3", 0, true)]
    [InlineData(LimitedEvent.FLORIST, "T|45|1001,1002,1003,1006|3,3,2,3", 0, false)]
    [InlineData(LimitedEvent.FORTUNE, "T|5", 0, true)]
    [InlineData(LimitedEvent.FORTUNE, "T|5", 1005, false)]
    [InlineData(LimitedEvent.FORTUNE, "1|5", 1005, true)]
    [InlineData(LimitedEvent.FORTUNE, "T|T", 1001, false)] // the tortoise is on its way
    [InlineData(LimitedEvent.GOLDENPIGGY, "29,1", 0, false)]
    [InlineData(LimitedEvent.GOLDENPIGGY, "30,1", 0, true)]
    [InlineData(LimitedEvent.GOLDENPIGGY, "30,0", 0, false)] // it was bought
    [InlineData(LimitedEvent.MAGICPOT, "T|0|199,0,0", 0, false)]
    [InlineData(LimitedEvent.MAGICPOT, "T|0|200,0,0", 0, true)]
    [InlineData(LimitedEvent.MAGICPOT, "T|19|9999,3,3", 0, false)]
    [InlineData(LimitedEvent.MAGICPOT, "T|20|9999,3,3", 0, true)]
    [InlineData(LimitedEvent.MARBLE, "T|1001,1,0,0,4|", 0, false)]
    [InlineData(LimitedEvent.MARBLE, "T|1001,2,0,0,4|", 0, true)] // two rainbows bring a dice
    [InlineData(LimitedEvent.MARBLE, "T|1001,4,1,0,4|", 0, false)]
    [InlineData(LimitedEvent.MARBLE, "1|1001,9,3,0,4|", 0, true)] // a new day, a new dice
    [InlineData(LimitedEvent.MARBLE, "T|1001,0,0,0,4|", 1, true)]
    [InlineData(LimitedEvent.MARBLE, "T|1001,0,0,0,4|1", 1, false)]
    [InlineData(LimitedEvent.NIGHTSHIFT, "T,0||59,59,3|", 1, false)]
    [InlineData(LimitedEvent.NIGHTSHIFT, "T,0||59,59,4|", 1, true)]
    [InlineData(LimitedEvent.NIGHTSHIFT, "T,10||59,59,4|1101", 1, false)]
    [InlineData(LimitedEvent.NIGHTSHIFT, "1,0||60,60,4|", 1, false)]
    [InlineData(LimitedEvent.NIGHTSHIFT, "T,30||0,0,0|", 1, true)]
    [InlineData(LimitedEvent.NIGHTSHIFT, "T,30|1|0,0,0|", 1, false)]
    [InlineData(LimitedEvent.ROULETTE, "T|4,0,0,1|", 0, false)]
    [InlineData(LimitedEvent.ROULETTE, "T|5,0,0,1|", 0, true)] // five hearts bring a spin
    [InlineData(LimitedEvent.ROULETTE, "T|11,1,0,1|", 0, false)]
    [InlineData(LimitedEvent.ROULETTE, "T|99,3,0,1|", 0, false)]
    [InlineData(LimitedEvent.ROULETTE, "1|0,3,0,1|", 0, true)] // a new day, a new spin
    [InlineData(LimitedEvent.ROULETTE, "T|0,0,0,2|", 0, true)]
    [InlineData(LimitedEvent.ROULETTE, "T|0,0,0,4|2", 0, false)]
    [InlineData(LimitedEvent.ROULETTE2, "0,0,0,2|", 0, false)]
    [InlineData(LimitedEvent.ROULETTE2, "0,0,0,3|", 0, true)]
    [InlineData(LimitedEvent.ROULETTE2, "0,0,0,5|3", 0, false)]
    [InlineData(LimitedEvent.RUN, "10010|", 0, false)] // eleven stages are won, and the first flag stands two behind the start
    [InlineData(LimitedEvent.RUN, "10009|", 0, true)]
    [InlineData(LimitedEvent.RUN, "10009|1", 0, false)]
    [InlineData(LimitedEvent.TREASURE, "T|1101,1107|7,2|", 0, false)]
    [InlineData(LimitedEvent.TREASURE, "T|1101,1107|7,3|", 0, true)]
    [InlineData(LimitedEvent.TREASURE, "T|1101,1107|7,3|1107", 0, false)]
    [InlineData(LimitedEvent.TREASURE, "1|1101,1107|7,3|", 0, false)] // yesterday's
    [InlineData(LimitedEvent.WAFFLE, "0|24|19|", 0, false)]
    [InlineData(LimitedEvent.WAFFLE, "0|25|19|", 0, true)]
    [InlineData(LimitedEvent.WAFFLE, "0|0|20|", 0, true)]
    [InlineData(LimitedEvent.WAFFLE, "0|0|20|1", 0, false)]
    [InlineData(LimitedEvent.WAKE, "T||", 2, true)] // guest 1 is content
    [InlineData(LimitedEvent.WAKE, "T|1|", 2, false)]
    [InlineData(LimitedEvent.WAKE, "T|1|", 3, true)]
    [InlineData(LimitedEvent.WAKE, "T|1|3", 3, false)]
    public void SomethingCanBeDoneNow(LimitedEvent kind, string data, int last, bool hasNews)
    {
        // Of these two missions only the first, with grade 3, makes its guest content in the WAKE
        // rows.
        User.SetSpecialMissionStage(NOW + 100, [new SpecialMission { id = 1, grade = 3 }, new SpecialMission { id = 2, grade = 2 }], []);
        // The RUN rows are measured against this stage: a start at 10009 has reached the first
        // flag, and one at 10010 is a stage short. Moving it changes their answers.
        User.SetBestStageIndex(StageModeType.Normal, GameTables.FIRST_STAGE + 10);
        // The far end keeps the plan running in each row, so that the record alone decides. The
        // BOMB rows count in steps of param1, and GOLDENPIGGY is full at param2, which is 30 wins.
        EventMasterData master = new() { name = $"{kind}", id = 1, end = long.MaxValue, param1 = 100, param2 = 30 };
        User.mArrayEventMasterData = [master];
        // Record and plan share name and id, which ties the two together.
        User.SetEventAllData([new EventData
        {
            // "T|2,0,0|" becomes [[NOW + 100], [2, 0, 0], []]. The closing bar gives an empty
            // list, and empty entries are removed first because long.Parse would throw on them. A
            // plain 1 in the place of T is a time long gone, so the record belongs to an earlier
            // day.
            name = master.name, id = 1, last = last,
            data = [.. data.Replace("T", $"{NOW + 100}").Split('|').Select(list => list.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(long.Parse).ToList())],
        }]);
        Assert.Equal(hasNews, User.IsShowEventAlarm(master));
    }
}
