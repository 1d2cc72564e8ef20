using Bench;
using Server;
using Server.Events;
using Server.Player;
using Server.Store;

namespace Tests.Server.Events;

public class EventTests : TownTest
{
    private const short STAGE = GameTables.FIRST_STAGE;
    private const int DAY = 24 * 3600;

    private protected override IReadOnlyCollection<LimitedEvent> Events => Enum.GetValues<LimitedEvent>();

    [Fact]
    public void TheWheelTurnsOnceADayAndMoreForHearts()
    {
        Visitor fern = WaitFor(LimitedEvent.ROULETTE);
        var first = fern.Ask<RSEventRoulettePacketBody>("api/event/roulette/gacha", Spin(1));
        Assert.Contains(Tables.GetGachaGroup(1002)!, lot => lot.index == first.picked && lot.itemId == first.received[0].itemId);
        Assert.NotEmpty(first.received);
        Assert.Equal(ResponseError.EVENT_NOT_COMPLETED, fern.CodeOf("api/event/roulette/gacha", Spin(2)));
        Assert.Equal(ResponseError.EVENT_NOT_COMPLETED, fern.CodeOf("api/event/roulette/add", Spin(1)));
        for (int i = 0; i < 5; i++)
            Play(fern, new RQStageEndPacketBody { stageId = STAGE });
        fern.Ask<RSEventPacketBody>("api/event/roulette/add", Spin(1));
        Assert.Equal(2, fern.Ask<RSEventRoulettePacketBody>("api/event/roulette/gacha", Spin(2)).data!.data[1][3]);
        clock.Pass(DAY);
        fern.SignIn().Ask<RSEventRoulettePacketBody>("api/event/roulette/gacha", Spin(3));
        Assert.NotEmpty(fern.Ask<RSEventRouletteRewardPacketBody>("api/event/roulette/reward", new RQEventRouletteRewardPacketBody { count = 2 }).received);
        Assert.Equal(
            ResponseError.EVENT_NOT_COMPLETED, fern.CodeOf("api/event/roulette/reward", new RQEventRouletteRewardPacketBody { count = 2 }));
    }

    [Fact]
    public void TheFigureGoesRoundAndRound()
    {
        Visitor fern = WaitFor(LimitedEvent.MARBLE);
        Play(fern, new RQStageEndPacketBody { stageId = STAGE, mirrorBallCnt = 100 });
        for (short ticket = 1; ticket <= 3; ticket++)
            fern.Ask<PacketBody>("api/event/marble/add", new RQEventMarbleAddPacketBody { dice = ticket });
        EventData own = Progress(fern, LimitedEvent.MARBLE);
        while (own.data[1][3] > 0)
        {
            var thrown = fern.Ask<RSEventMarbleGachaPacketBody>(
                "api/event/marble/gacha", new RQEventMarbleGachaPacketBody { dice = (short)(own.data[1][4] + 1) });
            Assert.InRange(thrown.picked, 1, 6);
            own = thrown.data!;
            Assert.InRange(own.data[1][0], 1001, 1018);
        }
        Assert.InRange(own.data[1][4], 6, 40);
    }

    [Fact]
    public void ALineOfTasksIsPaidOnce()
    {
        Visitor fern = WaitFor(LimitedEvent.BINGO);
        EventData own = Progress(fern, LimitedEvent.BINGO);
        QuestBaseTable[] card = [.. Tables.GetBingoQuestTable((int)own.data[0][0])!];
        Assert.Equal(card.Length, own.data[1].Count);
        QuestBaseTable[] blocks =
            [.. card.Where(it => it.subType is QuestSubType.Destroy or QuestSubType.DestroyBomb or QuestSubType.DestroyObstacle)];
        Play(fern, new RQStageEndPacketBody
        {
            stageId = STAGE, result = 1, starScore = 1, bingo = [.. blocks.Select(it => it.target)], bingoCnt = [.. blocks.Select(it => it.require)],
        });
        own = Progress(fern, LimitedEvent.BINGO);
        Assert.Subset(own.data[2].ToHashSet(), blocks.Select(it => (long)it.index).ToHashSet());
        foreach (EventBingoRewardTable line in Tables.GetBingoRewardTable((int)own.data[0][0])!)
        {
            RQEventRewardPacketBody asked = new() { eventId = own.id, index = line.index };
            bool isFull = line.questList!.All(it => own.data[2].Contains(it));
            Assert.Equal(isFull ? 0 : ResponseError.EVENT_NOT_COMPLETED, fern.CodeOf("api/event/reward", asked));
            Assert.Equal(ResponseError.EVENT_NOT_COMPLETED, fern.CodeOf("api/event/reward", asked));
        }
        clock.Pass(DAY);
        Assert.Empty(Progress(fern.SignIn(), LimitedEvent.BINGO).data[3]);
    }

    [Fact]
    public void WhatIsFoundOnTheBoardBuysThings()
    {
        Visitor fern = WaitFor(LimitedEvent.FLORIST);
        Play(fern, new RQStageEndPacketBody { stageId = STAGE, result = 1, starScore = 1, flowerCnt = 25 });
        RQEventFloristBuyPacketBody heart = new() { product = 1001 };
        Assert.Equal(5, Assert.Single(fern.Ask<RSEventFloristBuyPacketBody>("api/event/florist/buy", heart).received).itemId);
        Assert.Equal(5, fern.Ask<RSEventFloristBuyPacketBody>("api/event/florist/buy", heart).data!.data[1][0]);
        Assert.Equal(ResponseError.EVENT_NOT_COMPLETED, fern.CodeOf("api/event/florist/buy", heart));
        Assert.Equal(ResponseError.EVENT_NOT_VALID, fern.CodeOf("api/event/waffle/gacha", new RQEventWaffleGachaPacketBody { id = 1041 }));
    }

    [Fact]
    public void MissilesOpenAStrongbox()
    {
        Visitor fern = WaitFor(LimitedEvent.BOMB);
        Play(fern, new RQStageEndPacketBody { stageId = STAGE, result = 1, starScore = 1, userBombCnt = 15 });
        Assert.Equal(1, fern.Ask<RSEventBombPacketBody>("api/event/bomb/gacha").buyCnt);
        Assert.Equal(ResponseError.EVENT_NOT_COMPLETED, fern.CodeOf("api/event/bomb/gacha", new PacketBody()));
    }

    [Theory]
    [InlineData(30_000, 0, 81)]
    [InlineData(30_000, 3, 4 * 81)]
    [InlineData(5, 3, 5)]
    [InlineData(-5, 3, 0)]
    public void NobodyFindsMoreThanTheBoardHolds(short told, short moves, int counted)
    {
        Visitor fern = WaitFor(LimitedEvent.FLORIST);
        Play(fern, new RQStageEndPacketBody { stageId = STAGE, result = 1, starScore = 1, moveCnt = moves, flowerCnt = told });
        Assert.Equal(counted, Progress(fern, LimitedEvent.FLORIST).data[1][0]);
    }

    /// <summary>However long somebody waits in a stage, and however often he names the same, its moves set the limit.</summary>
    [Fact]
    public void NobodyFindsMoreByWaitingOrByRepeatingHimself()
    {
        Visitor fern = WaitFor(LimitedEvent.NIGHTSHIFT);
        EventData before = Progress(fern, LimitedEvent.NIGHTSHIFT);
        int block = Tables.FindNullableData<EventNightShiftQuestTable>(before.last)!.Value.target![0];
        int moves = Tables.GetStageTable(StageModeType.Normal, STAGE)!.limitValue;
        fern.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = STAGE });
        clock.Pass(3600);
        fern.Ask<PacketBody>("api/stage/end", new RQStageEndPacketBody
        {
            stageId = STAGE, result = 1, starScore = 1, moveCnt = short.MaxValue,
            nightblocks = [.. Enumerable.Repeat(block, 100)], nightblocksCnt = [.. Enumerable.Repeat(int.MaxValue, 100)],
        });
        Assert.Equal((2 * moves + 1) * 81, Progress(fern, LimitedEvent.NIGHTSHIFT).data[2][0]);
    }

    [Theory]
    [InlineData(12, 0)]
    [InlineData(13, 1)]
    public void WinsInARowCountAfterTheFirstStages(int wins, int step)
    {
        Visitor fern = WaitFor(LimitedEvent.BOOSTER);
        for (int i = 0; i < wins; i++)
            Play(fern, new RQStageEndPacketBody { stageId = (short)(STAGE + i), result = 1, starScore = 1 });
        Assert.Equal(step, Progress(fern, LimitedEvent.BOOSTER).last);
    }

    /// <summary>Who is new would wonder why he earns less a few days later. Who begins on the weekend was told of it.</summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(11, 0, 1)]
    [InlineData(12, 0, 2)]
    [InlineData(12, 3, 2)]
    public void CoinsAreWonTwiceOver(int won, int days, int times)
    {
        Visitor fern = WaitFor(LimitedEvent.GOLD);
        Change(fern, it => it.FinalStage = (short)(STAGE + won - 1));
        fern.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = STAGE });
        clock.Pass(days * 24 * 3600);
        var end = fern.SignIn().Ask<RSStageEndPacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = STAGE, result = 1 });
        int coins = Tables.GetStageTable(StageModeType.Normal, STAGE)!.gold;
        Assert.Equal((times, times * coins), (end.goldRate, end.received.Single(it => it.itemId == (int)GoodsType.Gold).quantity));
    }

    [Fact]
    public void APictureIsUncoveredPieceByPiece()
    {
        Visitor fern = WaitFor(LimitedEvent.SEASON);
        int season = fern.Ask<RSEventMasterAllPacketBody>("api/event/master/all").events.Single(it => it.name == "SEASON").param1;
        EventSeasonQuestTable[] quests = [.. Tables.Rows<EventSeasonQuestTable>().Where(it => it.group == season)];
        EventSeasonQuestTable[] blocks = [.. quests.Where(it => it.subType == QuestSubType.Destroy)];
        RQStageEndPacketBody played = new()
        {
            stageId = STAGE, result = 1, starScore = 1, moveCnt = 10, leftCnt = 10,
            season = [.. blocks.Select(it => it.target)], seasonCnt = [.. blocks.Select(it => it.require / 2)],
        };
        Play(fern, played);
        Play(fern, played);
        foreach (EventSeasonQuestTable quest in blocks)
            fern.Ask<PacketBody>("api/event/season/questreward", new RQEventSeasonQuestRewardPacketBody { id = quest.index });
        int first = Tables.GetSeasonPieces(season).Keys.Min();
        RQEventSeasonPuzzlePieceCompletePacketBody piece = new() { id = first };
        EventData own = fern.Ask<RSEventSeasonPuzzlePieceCompletePacketBody>("api/event/season/piececomplete", piece).data!;
        Assert.Equal((first, blocks.Sum(it => it.rewardcount) - Tables.GetSeasonPieces(season)[first].price), (own.data[3][0], own.data[0][0]));
        Assert.Equal(ResponseError.EVENT_NOT_COMPLETED, fern.CodeOf("api/event/season/piececomplete", piece));
        Assert.Equal(ResponseError.EVENT_NOT_COMPLETED, fern.CodeOf("api/event/season/piecereward", new RQEventSeasonPuzzlePieceRewardPacketBody()));
    }

    [Fact]
    public void TheGiftBehindThePictureComesByMail()
    {
        Visitor fern = WaitFor(LimitedEvent.SEASON);
        EventData own = Progress(fern, LimitedEvent.SEASON);
        EventMasterData plan = fern.Ask<RSEventMasterAllPacketBody>("api/event/master/all").events.Single(it => it.id == own.id);
        Change(fern, it => it.Get<EventBook>().events[own.id].data[3][0] = Tables.GetSeasonPieces(plan.param1).Keys.Max());
        fern.Ask<PacketBody>("api/event/season/piecereward", new RQEventSeasonPuzzlePieceRewardPacketBody());
        var mails = fern.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails;
        const int FRAMED = 4500016;
        Assert.All(plan.rewardItem.Zip(plan.rewardQuantity), gift => Assert.Contains(mails, it => (it.itemId, it.quantity) == gift && it.title == FRAMED));
    }

    [Fact]
    public void TheFullPiggyIsForSale()
    {
        Visitor fern = WaitFor(LimitedEvent.GOLDENPIGGY);
        RSShopBuyCheckBody question = new() { productId = 950801 };
        Assert.Equal(ResponseError.NO_PRODUCT, fern.CodeOf("api/shop/check", question));
        for (int i = 0; i < 30; i++)
        {
            clock.Pass(1800);
            Play(fern, new RQStageEndPacketBody { stageId = STAGE, result = 1, starScore = 1 });
        }
        fern.Ask<PacketBody>("api/shop/check", question);
        fern.Ask<PacketBody>("api/shop/buy", new RQBShopBuyPacketBody { productId = 950801, orderId = "one" });
        Assert.Equal(ResponseError.NO_PRODUCT, fern.CodeOf("api/shop/check", question));
        Assert.Empty(clock.Problems);
    }

    [Fact]
    public void NoPiggyStandsWhereNothingIsSoldForMoney()
    {
        using World free = new(clock.Town with { SellsForMoney = false });
        Visitor fern = new(free);
        for (int day = 0; day < 28; day++)
        {
            clock.Pass(DAY);
            Assert.DoesNotContain(fern.SignIn().Ask<RSEventMasterAllPacketBody>("api/event/master/all").events, it => it.name == "GOLDENPIGGY");
        }
    }

    /// <summary>Somebody who signs in on the first day of an event.</summary>
    private Visitor WaitFor(LimitedEvent kind)
    {
        Visitor fern = new(world);
        while (true)
        {
            clock.Pass(DAY);
            if (fern.SignIn().Ask<RSEventMasterAllPacketBody>("api/event/master/all").events.Any(it => it.name == $"{kind}"))
                return fern;
        }
    }

    private static EventData Progress(Visitor visitor, LimitedEvent kind) =>
        visitor.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).events.Single(it => it.name == $"{kind}");

    private static void Play(Visitor visitor, RQStageEndPacketBody played)
    {
        visitor.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = played.stageId });
        visitor.Ask<PacketBody>("api/stage/end", played);
    }

    private static RQEventRoulettePacketBody Spin(short no) => new() { roulette = no };
}
