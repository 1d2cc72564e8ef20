/*
 * Plays the first stage through start and end requests and checks hearts, pay, experience and the
 * remembered helper. Each test begins with a fresh visitor; where a state can't be reached
 * quickly, it is written straight into the stored citizen. Signing in again shows what the town
 * has kept, as opposed to what a single reply says.
 */
using Bench;
using Server.Stage;

namespace Tests.Server.Stage;

public class FirstStageTests : TownTest
{
    private const short STAGE = GameTables.FIRST_STAGE;

    /// <param name="passed">Seconds on the town's clock, which may be set back in the middle of a stage.</param>
    [Theory]
    [InlineData(90)]
    [InlineData(-3600)]
    public void PaysForTheFirstWin(int passed)
    {
        Visitor fern = new Visitor(world).SignIn();
        // The final stage of a newcomer is the one before the first.
        Assert.Equal((5, 2000L, 10000), (fern.Known.heart, fern.Known.gold, fern.Known.finalStage));

        var start = fern.Ask<RSStageStartPacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = STAGE });
        Assert.Equal(4, start.heart);
        clock.Pass(passed);
        var end = fern.Ask<RSStageEndPacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = STAGE, result = 1, starScore = 18000, leftCnt = 3 });

        Assert.Equal((2, 1), (end.grade, end.isFirstClear));
        // Each entry holds item, quantity and new total. The win gives back the heart that the
        // start took, 4 + 1 = 5, and 2000 gold grows by 110.
        Assert.Equal([(5, 1, 5L), (8, 2, 2L), (10, 110, 2110L)], end.received.Select(it => (it.itemId, it.quantity, it.total)));
        var lobby = fern.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody());
        Assert.Equal(STAGE, lobby.finalStage);
        Assert.Equal(new StageCleared { stageId = STAGE, grade = 2 }, Assert.Single(lobby.clearedStages));
        // Setting the clock back by an hour must not leave a problem behind either.
        Assert.Empty(clock.Problems);
    }

    /// <summary>By it the game knows what to note about somebody's first and second play.</summary>
    [Fact]
    public void ExperienceGrowsWithEachPlayThatBegins()
    {
        Visitor fern = new Visitor(world).SignIn();
        // The elements are evaluated in order: a start counts 1, resuming it adds nothing, a
        // restart makes 2, and signing in keeps that.
        Assert.Equal([0, 1, 1, 2, 2], [fern.Known.exp, Begin("start"), Begin("start", isResumed: 1), Begin("restart"), fern.SignIn().Known.exp]);

        long Begin(string way, short isResumed = 0) => fern.Ask<RSStageStartPacketBody>(
            $"api/stage/{way}", new RQBStageStartPacketBody { stageId = STAGE, continuCrash = isResumed }).exp;
    }

    /// <summary>In older towns nobody counted plays.</summary>
    [Fact]
    public void WhoHasLongWonStagesIsNoNewcomer()
    {
        Visitor fern = new Visitor(world).SignIn();
        // Forty graded stages stand for 40 plays, and the start that follows still answers 40.
        Change(fern, it => it.Get<Road>().grades = Enumerable.Range(STAGE, 40).ToDictionary(stage => (short)stage, _ => (short)3));
        Assert.Equal([40, 40], [
            fern.SignIn().Known.exp, fern.Ask<RSStageStartPacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = STAGE }).exp]);
    }

    [Fact]
    public void GivesNoHeartBackWhileTheyAreEndless()
    {
        const int HALF_AN_HOUR = 923004;
        Visitor fern = new Visitor(world).SignIn();
        fern.Ask<RSShopBuyPacketBody>("api/shop/buy", new RQBShopBuyPacketBody { productId = HALF_AN_HOUR });
        fern.Ask<RSStageStartPacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = STAGE });
        fern.Ask<RSStageEndPacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = STAGE, result = 1 });
        // The start took no heart, so one given back for the win would make six.
        Assert.Equal(5, CountOf(fern, (int)GoodsType.Heart));
    }

    /// <summary>
    /// A newcomer doesn't have 210, so 100 is remembered in its place.
    /// </summary>
    [Theory]
    [InlineData(190, 190)]
    [InlineData(210, 100)]
    public void RemembersWhoCameAlong(short helper, short remembered)
    {
        Visitor fern = new Visitor(world).SignIn();

        fern.Ask<RSStageStartPacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = STAGE, buddies = [helper] });

        Assert.Equal(remembered, fern.SignIn().Known.buddy);
    }
}
