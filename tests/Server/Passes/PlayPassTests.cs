/*
 * Plays stages to earn medals and follows what becomes of the pass's gifts, claimed or left
 * behind. Arrive signs in a player with all earlier stages won, Play starts and ends one stage,
 * and Look and Next read the result from the lobby. The steps of the pass depend on the month, so
 * moving the clock changes which table applies.
 */
using Bench;

namespace Tests.Server.Passes;

public class PlayPassTests : TownTest
{
    /// <summary>The first stage that brings medals.</summary>
    private const short STAGE = 10012;

    /// <summary>
    /// Title of the letters that bring gifts left behind; it tells them from all other mail.
    /// </summary>
    private const int TEXT_PASS = 4000032;

    [Fact]
    public void NewStagesBringMedalsAndDefeatsCostThem()
    {
        Visitor fern = Arrive();
        Assert.Equal((STAGE, 0), Next(fern));
        // A result of 0 is a defeat. It raises the count of tries, and the win after it brings 2
        // medals instead of 3.
        Play(fern, STAGE, result: 0);
        Assert.Equal((STAGE, 1), Next(fern));
        Assert.Equal(2, Play(fern, STAGE, result: 1).rewardMedal);
        // A stage that has been won brings no more medals.
        Assert.Equal(0, Play(fern, STAGE, result: 1).rewardMedal);
        Assert.Equal(3, Play(fern, STAGE + 1, result: 1).rewardMedal);

        // There are 2 + 0 + 3 = 5 medals now, enough for the first step but not for the second.
        short first = Tables.GetPlayPassTable(clock.Now.Month)![0].index;
        Assert.Single(fern.Ask<RSUserPlayPassRewardPacketBody>("api/event/playpass/reward", new RQUserPlayPassRewardPacketBody { index = first }).received);
        Assert.Equal(ResponseError.EVENT_NOT_COMPLETED,
            fern.CodeOf("api/event/playpass/reward", new RQUserPlayPassRewardPacketBody { index = (short)(first + 1) }));
        // No month is longer than 31 days, so this always lands in another one, where medals start
        // from 0.
        clock.Pass(31 * 24 * 3600);
        Assert.Equal(0, Look(fern.SignIn()).totalPlayPass);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void GiftsThatWereLeftComeByMail(bool isBought)
    {
        Visitor fern = Arrive();
        // Read before the clock moves, as these steps belong to the month in which the medals are
        // earned.
        List<PlayPassTable> steps = Tables.GetPlayPassTable(clock.Now.Month)!;
        if (isBought)
            fern.Ask<PacketBody>("api/shop/buy", new RQBShopBuyPacketBody { productId = Tables.ContentsConf!.playpassId, orderId = "order" });
        // Nine medals are enough for two steps.
        for (int i = 0; i < 3; i++)
            Play(fern, STAGE + i, result: 1);
        // Takes only the free gift of the first step, so this one must not come by mail.
        fern.Ask<PacketBody>("api/event/playpass/reward", new RQUserPlayPassRewardPacketBody { index = steps[0].index });

        clock.Pass(100 * 24 * 3600);
        fern.SignIn();
        // The first look is thrown away. The second must still agree with the mail, so looking
        // again may not send the gifts twice.
        Look(fern);
        int letters = Look(fern).mailCount;
        var mails = fern.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails;
        Assert.Equal(letters, mails.Length);
        (int, long)[] left = [(steps[1].rewardId, steps[1].rewardCount)];
        // Whoever bought the pass is also owed the paid gifts of both steps: 1 + 2 = 3 letters
        // instead of 1.
        if (isBought)
            left = [.. left, .. steps.Take(2).Select(step => (step.rewardId2, step.rewardCount2))];
        Assert.Equal(left.Order(), mails.Where(it => it.title == TEXT_PASS).Select(it => (it.itemId, (long)it.quantity)).Order());
    }

    /// <summary>Somebody whose next stage is the first that brings medals.</summary>
    private Visitor Arrive() => new Visitor(world).SignIn([.. Enumerable.Range(GameTables.FIRST_STAGE, STAGE - GameTables.FIRST_STAGE).Select(stage => new StageLocalData
    {
        type = StageLocalData.END, stageId = (short)stage, endData = new StageEndData { result = 1 },
    })]);

    private static RSUserLobbyPacketBody Look(Visitor visitor) => visitor.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody());

    private static (short, int) Next(Visitor visitor)
    {
        PlayPassStageData next = Look(visitor).normalPlayPass[0];
        return (next.id, next.cnt);
    }

    /// <summary>
    /// A stage has to be started before its end is reported.
    /// </summary>
    private static RSStageEndPacketBody Play(Visitor visitor, int stage, short result)
    {
        visitor.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = (short)stage });
        return visitor.Ask<RSStageEndPacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = (short)stage, result = result });
    }
}
