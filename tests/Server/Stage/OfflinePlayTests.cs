/*
 * Hands plays made without the town over at sign-in and checks that they are merged once, within
 * what the hearts allow. Start and End build the records, stamped relative to the town's clock,
 * and SignIn delivers them. Most tests then repeat a delivery or mix it with online requests, and
 * compare stage, stars, hearts and gold.
 */
using Bench;
using Server;

namespace Tests.Server.Stage;

public class OfflinePlayTests : TownTest
{
    private const int FIRST = GameTables.FIRST_STAGE;

    // How often a helper helped in each play, and the task that counts it.
    private const short SKILLS = 2;
    private const int USE_SKILLS = 2180;

    /// <summary>
    /// Read anew at each call, so records built after the clock has moved carry later times.
    /// </summary>
    private long Now => clock.Now.ToUnixTimeSeconds();

    [Fact]
    public void ADayWithoutTheTownIsMergedOnce()
    {
        Visitor fern = new Visitor(world).SignIn();
        // Built before the clock moves on, so these times lie in the past at sign-in, and the
        // repetitions below carry the same stamps.
        StageLocalData[] day = [Start(FIRST, 60), End(FIRST, 120), Start(FIRST + 1, 200), End(FIRST + 1, 260, isWon: false)];
        clock.Pass(300);
        fern.SignIn(day);
        // Two starts take two hearts and the one win returns one: 5 - 2 + 1 = 4.
        Assert.Equal((FIRST, 3, 4), (fern.Known.finalStage, (int)fern.Known.star, fern.Known.heart));
        long gold = fern.Known.gold;
        Assert.True(gold > 2000);
        // Both plays report two uses, yet the task stands at 2 and not at 4.
        Assert.Equal(SKILLS, fern.Known.quests.First(quest => quest.id == USE_SKILLS).cnt);

        // The reply was lost: the same day comes again, with one more play behind it.
        fern.SignIn([.. day, Start(FIRST + 1, 280), End(FIRST + 1, 290)]);
        // Only the new play is added, with three more stars.
        Assert.Equal((FIRST + 1, 6), (fern.Known.finalStage, (int)fern.Known.star));
        long more = fern.Known.gold;
        fern.SignIn([.. day, Start(FIRST + 1, 280), End(FIRST + 1, 290)]);
        Assert.Equal(more, fern.Known.gold);
    }

    [Fact]
    public void AnotherMachineMaySignInBeforeTheDayIsToldAgain()
    {
        Visitor fern = new Visitor(world).SignIn();
        const string SECRET = "fern's secret";
        string uid = SignInProof.UserIdOfSecret(SECRET);
        fern.Ask<PacketBody>("api/account/link", new RQBAccountLinkPacket { link = (short)LoginType.GooglePlay, uid = uid, token = SECRET });
        StageLocalData[] day = [Start(FIRST, 60), End(FIRST, 120)];
        clock.Pass(300);
        // The reply is lost, and meanwhile Fern plays at another place.
        long gold = fern.SignIn(day).Known.gold;
        // Signs in to the same account by the linked login. What was already merged must still be
        // known after it.
        new Visitor(world, "another device").Ask<RSLoginPacketBody>("api/account/login", new RQLoginPacket
        {
            loginType = (short)LoginType.GooglePlay, uid = uid, token = SECRET, udid = "another device", version = World.Version,
        });
        Assert.Equal(gold, fern.SignIn(day).Known.gold);
    }

    [Fact]
    public void AStageThatWasBegunOnlineCanEndWithoutTheTown()
    {
        Visitor fern = new Visitor(world).SignIn();
        fern.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = (short)FIRST });
        fern.SignIn(End(FIRST, 60));
        // The online start took a heart and the offline win gives it back.
        Assert.Equal((FIRST, 5), (fern.Known.finalStage, fern.Known.heart));

        // Nothing is open any more, so nothing is paid.
        long gold = fern.Known.gold;
        fern.SignIn(End(FIRST + 1, 90));
        Assert.Equal((FIRST, gold), (fern.Known.finalStage, fern.Known.gold));
    }

    [Fact]
    public void AStartWhoseReplyWasLostIsPaidOnce()
    {
        Visitor fern = new Visitor(world).SignIn();
        fern.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = (short)FIRST });
        fern.SignIn(Start(FIRST, 1));
        // The start told again is the one already open, so hearts stay at 4 instead of falling to
        // 3, and the stage can still be ended online.
        Assert.Equal(4, fern.Known.heart);
        Assert.Equal(1, fern.Ask<RSStageEndPacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = (short)FIRST, result = 1 }).isFirstClear);
    }

    [Fact]
    public void WhoPlayedBeforeThereWereAccountsKeepsStagesAndStars()
    {
        // At the very first sign-in ends count without starts: three stages bring nine stars, but
        // neither hearts nor gold.
        Visitor fern = new Visitor(world).SignIn(End(FIRST, 0), End(FIRST + 1, 0), End(FIRST + 2, 0));
        Assert.Equal((FIRST + 2, 9, 5, 2000L), (fern.Known.finalStage, (int)fern.Known.star, fern.Known.heart, fern.Known.gold));
    }

    [Fact]
    public void NobodyIsPaidForMoreThanHeCanHavePlayed()
    {
        Visitor fern = new Visitor(world).SignIn(), moss = new Visitor(world, "another device").SignIn();
        clock.Pass(3600);
        // The hearts that he had, and those of an hour.
        Assert.Equal(Replay(fern, 15), Replay(moss, 400));
        // The gold is read before Replay signs in again, because the first argument is evaluated
        // first.
        Assert.Equal(moss.Known.gold, Replay(moss, 500));
        moss.SignIn(Start(FIRST, 600));
        // A start beyond the hearts can still be ended, but its win pays nothing.
        Assert.Empty(moss.Ask<RSStageEndPacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = (short)FIRST, result = 1 }).received);
        Assert.Equal((FIRST, 3), (moss.Known.finalStage, (int)moss.Known.star));

        long Replay(Visitor player, int times) => player.SignIn([.. Enumerable.Range(0, times).SelectMany(i => new[] { Start(FIRST, i), End(FIRST, i) })]).Known.gold;
    }

    [Fact]
    public void HeartsGoOnAfterTheClockWasSetBack()
    {
        Visitor fern = new Visitor(world).SignIn();
        clock.Pass(40 * 24 * 3600);
        fern.SignIn();
        fern.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = (short)FIRST });
        clock.Pass(-39 * 24 * 3600);
        fern.SignIn();
        // Going back 39 days neither takes nor gives hearts. The next one comes 1500 seconds later
        // by the changed clock, not after those days have passed again.
        Assert.Equal(4, fern.Known.heart);
        clock.Pass(1500);
        Assert.Equal(5, fern.SignIn().Known.heart);
    }

    private StageLocalData Start(int stage, int after) =>
        new() { type = StageLocalData.START, stageId = (short)stage, time = Now + after, startData = new StageStartData() };

    /// <summary>
    /// A win carries a score high enough for three stars, a loss carries none; both report the same
    /// use of skills.
    /// </summary>
    private StageLocalData End(int stage, int after, bool isWon = true) => new()
    {
        type = StageLocalData.END, stageId = (short)stage, time = Now + after,
        endData = new StageEndData { result = (short)(isWon ? 1 : 0), starScore = isWon ? 999_999 : 0, skillUsedCnt = SKILLS },
    };
}
