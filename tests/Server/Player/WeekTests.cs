using Bench;

namespace Tests.Server.Player;

/// <summary>What a player finds who comes back each day, and who travels, stays away or turns his clock.</summary>
public class WeekTests : TownTest
{
    private const int PLAY_A_STAGE = 1012;
    private const int SHORT_GIFT = 950613;

    private static readonly RQBQuestRewardPacketBody Claim = new() { quests = [PLAY_A_STAGE] };
    private static readonly RQBShopBuyPacketBody DailyGift = new() { productId = SHORT_GIFT };

    // He lives in Seoul, where days begin at 15 o'clock of the server's. It is nine in the evening there, on a Wednesday.
    private readonly Visitor fern;

    private protected override IReadOnlyCollection<LimitedEvent> Events => [LimitedEvent.BINGO];

    public WeekTests() => fern = new Visitor(world).SignIn();

    [Fact]
    public void EachDayOfAWeekBringsItsGifts()
    {
        Dictionary<int, int> letters = [];
        for (int day = 1; day <= 7; day++)
        {
            Assert.Equal((1, day, day), Attend() is { body: { } come } ? (come.isNew, come.total, come.sequential) : default);
            Assert.Equal(ResponseError.YOU_ALREADY_ATTEND, (ResponseError)Attend().code);
            PlayAndClaim();
            Assert.Equal(ResponseError.PURCHASED_LIMIT, fern.CodeOf("api/shop/buy", DailyGift));
            letters[day] = Letters().Length;
            Pass(TimeSpan.FromDays(1));
        }
        // One on the second day, and the parcel on Sunday, which is the fifth.
        Assert.Equal([0, 1, 1, 1, 2, 2, 2], letters.Values.Select(count => count - letters[1]));

        // The parcel of Sunday waits for a week, the letter of the second day for two, the others for a month.
        long[] old = [.. Letters().OrderBy(it => it.expire).Select(it => it.id)];
        Pass(TimeSpan.FromDays(4));
        Assert.Equal(old[1..], Letters().Select(it => it.id).Intersect(old));
        Pass(TimeSpan.FromDays(4));
        Assert.Equal(old[2..], Letters().Select(it => it.id).Intersect(old));
    }

    [Theory]
    [InlineData("America/Los_Angeles", 20)]
    [InlineData("Pacific/Kiritimati", 3)]
    public void WhoTravelsGetsNoSecondDay(string zone, int hours)
    {
        Attend();
        PlayAndClaim();
        fern.Ask<PacketBody>("api/user/timezone", new RQUserTimeZonePacketBody { timeZone = zone });
        AssertNothingNew();

        // Seoul's midnight is three hours away. Then the new place's own one counts.
        Pass(TimeSpan.FromHours(3) - TimeSpan.FromSeconds(1));
        AssertNothingNew();
        Pass(TimeSpan.FromHours(hours - 3) + TimeSpan.FromSeconds(2));
        Assert.Equal((1, 2), Attend() is { body: { } come } ? (come.isNew, come.sequential) : default);
        PlayAndClaim();
    }

    [Fact]
    public void WhoWasAwayBeginsHisRowAnew()
    {
        Attend();
        Pass(TimeSpan.FromDays(9));
        Assert.Equal((950100, 3), (fern.Known.rtGiftItem, fern.Known.rtGiftQty));
        Assert.Equal((2, 1), Attend() is { body: { } come } ? (come.total, come.sequential) : default);
    }

    [Theory]
    [InlineData(-5)]
    [InlineData(-30)]
    [InlineData(-24 * 400)]
    public void ATurnedClockStopsNothingForLong(int hours)
    {
        Attend();
        PlayAndClaim();
        Pass(TimeSpan.FromHours(hours));
        Pass(TimeSpan.FromDays(3));

        Assert.Equal((1, 5), (Attend().body!.isNew, fern.Known.heart));
        PlayAndClaim();
    }

    /// <summary>He comes back after a while.</summary>
    private void Pass(TimeSpan time)
    {
        clock.Pass(time.TotalSeconds);
        fern.SignIn();
    }

    private RSPacket<RSUserAttendPacketBody> Attend() => fern.Try<RSUserAttendPacketBody>("api/user/attend");

    private Letter[] Letters() => fern.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails;

    private void PlayAndClaim()
    {
        fern.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = GameTables.FIRST_STAGE });
        int[] pieces = [1001, 1002, 1003, 1005, 1006];
        fern.Ask<PacketBody>("api/stage/end", new RQStageEndPacketBody
        {
            stageId = GameTables.FIRST_STAGE, result = 1, starScore = 1, bingo = pieces, bingoCnt = [.. pieces.Select(_ => 5)],
        });
        Assert.Single(fern.Ask<RSQuestRewardPacketBody>("api/quest/reward", Claim).received);
        fern.Ask<PacketBody>("api/shop/buy", DailyGift);
    }

    private void AssertNothingNew()
    {
        Assert.Equal(ResponseError.YOU_ALREADY_ATTEND, (ResponseError)Attend().code);
        Assert.NotEqual(0, (int)fern.CodeOf("api/quest/reward", Claim));
        Assert.Equal(ResponseError.PURCHASED_LIMIT, fern.CodeOf("api/shop/buy", DailyGift));
        Assert.Contains(5, fern.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).events.Single().data[1]);
    }
}
