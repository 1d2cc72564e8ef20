/*
 * Checks the daily gifts, which go by the player's calendar day, and the pass that opens its steps
 * with the days attended. The attendance call both counts the day and hands out the gift, so the
 * pass can give nothing before it.
 */
using Bench;
using Server;

namespace Tests.Server.Passes;

public class AttendanceTests : TownTest
{
    private const int DAY = 24 * 3600;

    [Fact]
    public void GiftsNeverEnd()
    {
        Visitor fern = new Visitor(world).SignIn();
        int row = 0;
        for (int day = 1; day <= 60; day++)
        {
            var come = fern.Ask<RSUserAttendPacketBody>("api/user/attend");
            Assert.Equal((1, day, day), (come.isNew, come.total, come.sequential));
            Assert.Single(come.received);
            row = come.index;
            // Days end at the player's midnight.
            Assert.Equal(0, (come.nextTime + 9 * 3600) % DAY);
            // A minute less than a day, so the 60th visit comes 59 minutes earlier by the clock
            // than the first. Only the date may count, not 24 full hours.
            clock.Pass(DAY - 60);
        }
        // The days have reached 60 while the row stands at 32, so a row is not simply the number
        // of the day.
        Assert.Equal(32, row);
        // Skips at least one whole date, which sets the days in a row back to 1.
        clock.Pass(2 * DAY);
        Assert.Equal(1, fern.SignIn().Ask<RSUserAttendPacketBody>("api/user/attend").sequential);
    }

    [Fact]
    public void ADayCountsOnce()
    {
        Visitor fern = new Visitor(world).SignIn();
        fern.Ask<PacketBody>("api/user/attend");
        // Try is used since the answer carries an error and still has a body: nothing new, and the
        // total stays at 1.
        RSPacket<RSUserAttendPacketBody> again = fern.Try<RSUserAttendPacketBody>("api/user/attend");
        Assert.Equal(((int)ResponseError.YOU_ALREADY_ATTEND, 0, 1), (again.code, again.body!.isNew, again.body.total));
    }

    [Fact]
    public void ThePassForComingOpensWithTheDays()
    {
        Visitor fern = new Visitor(world).SignIn();
        RQUserBattlePassRewardPacketBody first = new() { index = 1 };
        Assert.Equal(ResponseError.EVENT_NOT_COMPLETED, fern.CodeOf("api/battlepass/reward", first));
        fern.Ask<PacketBody>("api/user/attend");
        Assert.Single(fern.Ask<RSUserBattlePassRewardPacketBody>("api/battlepass/reward", first).received);
        Assert.Equal(ResponseError.ALREADY_RECEIVED_BATTLEPASS_REWARD, fern.CodeOf("api/battlepass/reward", first));
        // The same step on the paid side stays shut, as the pass was not bought.
        Assert.Equal(ResponseError.EVENT_NOT_VALID, fern.CodeOf("api/battlepass/reward", new RQUserBattlePassRewardPacketBody { index = 1, isPaid = 1 }));
    }

    [Fact]
    public void WhereNothingIsSoldBothPassesBelongToEverybody()
    {
        using World free = new(clock.Town with { SellsForMoney = false });
        Visitor fern = new Visitor(free).SignIn();
        InvenItem[] passes = [.. fern.Known.items.Where(it => it.itemId == Tables.ContentsConf!.attendanceId || it.itemId == Tables.ContentsConf.playpassId)];
        // Both passes are there from the first sign-in, with an expiry of 0.
        Assert.Equal([0, 0], passes.Select(pass => pass.expire));

        fern.Ask<PacketBody>("api/user/attend");
        Assert.Single(fern.Ask<RSUserBattlePassRewardPacketBody>("api/battlepass/reward", new RQUserBattlePassRewardPacketBody { index = 1, isPaid = 1 }).received);
    }
}
