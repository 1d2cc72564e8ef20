/*
 * Checks the floors of a player's tower: swapping and buying furniture, repairs paid with stars,
 * the gift of a finished floor, and errands, which are played as stages of mode 2. A player gets
 * his progress either from plays sent along at sign-in or by a change to his stored data, and then
 * acts through requests. Prices and sales depend on the date, so the clock is moved before he
 * signs in. Gold and stars are item counts read back from the file.
 */
using Bench;
using Server.Town;

namespace Tests.Server.Town;

public class BuildingTests : TownTest
{
    /// <summary>
    /// Furniture for floor 2, as the next one is for floor 3. Repairs begin only with furniture
    /// that the player owns or that the floor offers.
    /// </summary>
    private const int GARDEN = 91100;
    private const int WORKSHOP = 92100;
    private const int STARS = 8;

    /// <summary>The first that an errand is about.</summary>
    private const short SECOND_BOARD = 10002;

    [Theory]
    [InlineData(0, 1000)]
    [InlineData(23, 500)]
    public void FurnitureIsSwappedForLessWhileTheSaleIsOn(int days, int price)
    {
        clock.Pass(days * 24 * 3600);
        Visitor fern = new Visitor(world).SignIn();
        long gold = CountOf(fern, 10);
        // On day 0 the swap costs 1000 and on day 23, during the sale, 500. The answer carries the
        // gold that is left.
        RQBFloorChangeThemePacketBody swap = new() { floor = 1, theme = 90100 };
        Assert.Equal(gold - price, fern.Ask<RSBFloorChangeThemePacketBody>("api/floor/change/theme", swap).gold);
    }

    [Theory]
    [InlineData(1, ResponseError.GOLD_NOTENOUGH)]
    [InlineData(2, ResponseError.NO_PRODUCT)]
    [InlineData(23, ResponseError.GOLD_NOTENOUGH)]
    public void SomeFurnitureIsSoldForAFewDaysOnly(int days, ResponseError answer)
    {
        clock.Pass(days * 24 * 3600);
        Visitor fern = new Visitor(world).SignIn();
        Change(fern, it => it.FinalStage = (short)Tables.GetNormalMaxStage());
        ThemeConfigData sale = Assert.Single(fern.Known.themeConfigs);
        // The player is too poor in either case. Lack of gold therefore shows that the furniture
        // was on offer, while NO_PRODUCT shows that it was not.
        Assert.Equal(answer, fern.CodeOf("api/floor/buy/theme", new RQBFloorBuyThemePacketBody { theme = sale.id }));
        long now = clock.Now.ToUnixTimeSeconds();
        // The announced sale never lies in the past. On days 1 and 23 it is running; on day 2 it
        // has yet to begin, so the next one is already announced.
        Assert.Equal((answer == ResponseError.GOLD_NOTENOUGH, true), (sale.begin < now, now < sale.end));
    }

    [Fact]
    public void AFloorIsRepairedStepByStep()
    {
        // Fifteen stages with three stars each.
        Visitor fern = new Visitor(world).SignIn([.. Enumerable.Range(GameTables.FIRST_STAGE, 15).Select(Win)]);
        Assert.Equal(45, fern.Known.star);
        // Steps can't be skipped, the third floor has to wait for the second, and the gift is held
        // back until the last step is done.
        Assert.Equal(ResponseError.NOT_ALLOWED_ACCESS, fern.CodeOf("api/floor/buy/step", Step(2, GARDEN, 2)));
        Assert.Equal(ResponseError.NOT_ALLOWED_ACCESS, fern.CodeOf("api/floor/buy/step", Step(3, GARDEN, 0)));
        Assert.Equal(ResponseError.EVENT_NOT_COMPLETED, fern.CodeOf("api/floor/reward", new RQBFloorRewardPacketBody { floor = 2 }));

        RSFloorBuyStepPacketBody last = new();
        for (short step = 1; step <= 10; step++)
            last = fern.Ask<RSFloorBuyStepPacketBody>("api/floor/buy/step", Step(2, GARDEN, step));
        // The ten steps cost 19 of the 45 stars. Only the last answer is kept, and it is the one
        // with the gift of item 140.
        Assert.Equal((26, 140), (last.star, Assert.Single(last.received).itemId));
        Assert.Equal([GARDEN], last.rewards);

        // The floor's own gift is the furniture of the next one.
        Assert.Equal(ResponseError.NOT_ALLOWED_ACCESS, fern.CodeOf("api/floor/buy/step", Step(3, WORKSHOP, 0)));
        // This gift is what makes the same request for floor 3, refused just before, succeed on
        // the next line.
        Assert.Equal(WORKSHOP, Assert.Single(fern.Ask<RSFloorRewardPacketBody>("api/floor/reward", new RQBFloorRewardPacketBody { floor = 2 }).received).itemId);
        fern.Ask<PacketBody>("api/floor/buy/step", Step(3, WORKSHOP, 0));
        var lobby = fern.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody());
        Assert.Equal([90100, GARDEN, WORKSHOP], lobby.floors);
        Assert.Equal(0, lobby.floorStep);
        // Still 26: choosing the furniture as step 0 of the new floor costs no stars.
        Assert.Equal(26, CountOf(fern, STARS));
    }

    [Fact]
    public void WhoHasBoughtWhatHeIsGivenGetsItsPriceBack()
    {
        Visitor fern = new Visitor(world).SignIn();
        Change(fern, it =>
        {
            // Step 10 is the last one, so the floor's gift is due without playing for the stars.
            // The gift itself is already owned.
            it.Get<Tower>().step = 10;
            it.Get<Tower>().Own(WORKSHOP);
        });
        RewardItem instead = Assert.Single(fern.Ask<RSFloorRewardPacketBody>("api/floor/reward", new RQBFloorRewardPacketBody { floor = 2 }).received);
        // Gold, item 10, comes in place of the furniture, and replaced marks the exchange.
        Assert.Equal((10, 5000, 1), (instead.itemId, instead.quantity, instead.replaced));
    }

    [Fact]
    public void WithoutStarsNothingIsRepaired()
    {
        Visitor fern = new Visitor(world).SignIn();
        Assert.Equal(ResponseError.STAR_NOTENOUGH, fern.CodeOf("api/floor/buy/step", Step(2, GARDEN, 1)));
        // A refused step must leave the count of finished steps as it was.
        Assert.Equal(0, fern.Ask<RSFloorAllPacketBody>("api/floor/all").step);
    }

    [Fact]
    public void AnErrandIsRunOncePerDay()
    {
        Visitor fern = new Visitor(world).SignIn();
        // Before this stage a player has no errands at all, and today[0] would fail.
        Change(fern, it => it.FinalStage = SECOND_BOARD);
        SubMission errand = fern.Ask<RSFloorSubMissionAllPack>("api/floor/submission/all").today[0];
        SubMissionTable row = Tables.FindTable<SubMissionTable>()![errand.missionId];
        // The stage can't be played on its own: without the errand's number the start is refused.
        Assert.Equal(ResponseError.MISSION_TIME_OVER, fern.CodeOf("api/stage/start", new RQBStageStartPacketBody { stageId = row.stageId, mode = 2 }));

        // The score is exactly the first threshold and earns one star. The next run earns all
        // three but is paid only for the two that are new, so both together give the sum of the
        // row's counts.
        long thanks = Run(fern, row, score: Tables.GetStageTable(StageModeType.Mission, row.stageId)!.starScore![0]);
        thanks += Run(fern, row, score: 999_999);
        Assert.Equal(row.count!.Sum(), thanks);
        Assert.Equal(3, fern.Ask<RSFloorSubMissionAllPack>("api/floor/submission/all").today[0].done);
        // With all three done the errand is closed for the day.
        Assert.Equal(ResponseError.MISSION_TIME_OVER, fern.CodeOf("api/stage/start", Start(row)));
    }

    /// <summary>Each player has his own turn, so several would come to all that people ask for.</summary>
    [Fact]
    public void NobodyAsksForWhatThePlayerHasStillBeforeHim()
    {
        // Eight devices give eight players with turns of their own, and each must get the one
        // errand, 101, that fits his progress.
        for (int i = 0; i < 8; i++)
        {
            Visitor fern = new Visitor(world, device: $"{i}").SignIn();
            Assert.Empty(fern.Known.fsmToday);
            Change(fern, it => it.FinalStage = SECOND_BOARD);
            Assert.Equal([101], fern.Ask<RSFloorSubMissionAllPack>("api/floor/submission/all").today.Select(errand => errand.missionId));
        }
    }

    /// <summary>
    /// Plays the errand once and returns only what the errand itself paid.
    /// </summary>
    private static long Run(Visitor visitor, SubMissionTable errand, int score)
    {
        visitor.Ask<PacketBody>("api/stage/start", Start(errand));
        var end = visitor.Ask<RSStageEndPacketBody>("api/stage/end",
            new RQStageEndPacketBody { stageId = errand.stageId, mode = 2, result = 1, starScore = score, subMissionId = errand.index });
        // If the errand pays in gold, the stage's own gold arrives as the same item and has to be
        // taken off. For other rewards nothing is mixed in.
        long gold = errand.reward == 10 ? Tables.GetStageTable(StageModeType.Mission, errand.stageId)!.gold : 0;
        return end.received.Where(it => it.itemId == errand.reward).Sum(it => it.quantity) - gold;
    }

    private static RQBStageStartPacketBody Start(SubMissionTable errand) => new() { stageId = errand.stageId, mode = 2, subMissionId = errand.index };

    private static RQBFloorBuyStepPacketBody Step(short floor, int theme, short step) => new() { floor = floor, theme = theme, step = step };

    /// <summary>
    /// A play as the client hands it in at sign-in, won with a score high enough for three stars.
    /// </summary>
    private static StageLocalData Win(int stage) => new()
    {
        type = StageLocalData.END, stageId = (short)stage, endData = new StageEndData { result = 1, starScore = 999_999 },
    };
}
