/*
 * Asks for the start and restart of a stage against a server whose replies the test makes up. The
 * base class holds the server, the app and the list of ends, into which Note writes the code and
 * success of each finished request. Nothing is answered until the app is stepped, unless the game
 * decides alone and ends the request within the call.
 */
using Tests.Game.Net;

namespace Tests.Game.Stage;

public sealed class StageRequestTests : ServerTest
{
    /// <summary>
    /// Stands for a server that is silent. The same number comes back as the code where the game
    /// can't go on alone, hence "-1 False".
    /// </summary>
    private const int NONE = -1;

    public StageRequestTests()
    {
        GameTableManager.Instance.ContentsConf = new ContentsConfiguration { heartMax = 5, heartRegen = 1800 };
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, 5, questCheck: false);
    }

    /// <summary>Only silence makes the game go on alone, and only on the two roads.</summary>
    [Theory]
    [InlineData(StageModeType.Normal, 0, "0 True", false)]
    [InlineData(StageModeType.Normal, NONE, "0 True", true)]
    [InlineData(StageModeType.Hard, NONE, "0 True", true)]
    [InlineData(StageModeType.Normal, 3000, "3000 False", false)]
    [InlineData(StageModeType.Special, NONE, "-1 False", false)]
    [InlineData(StageModeType.Raid, NONE, "-1 False", false)]
    public void AStageBeginsWithTheServerOrWithoutIt(StageModeType mode, int code, string end, bool isLocal)
    {
        // A null reply is the silence; any code, even an error, is an answer and keeps the game
        // from going on alone.
        server.Answer = (_, _) => code == NONE ? null : FakeServer.Reply(new RSStageStartPacketBody { heart = 3, gold = 40 }, code);

        Web.RequestStageStart(mode, 10003, 0, 0, 0, 0, 0, Note);
        app.Step(20);
        Web.RequestReStageStart(mode, 10003, 0, Note);
        // Whoever plays alone tries to sign in again first.
        app.StepUntil(() => ends.Count == 2, seconds: 100);

        Assert.Equal([end, end], ends);
        Assert.Equal(isLocal, LocalModeManager.IsLocal);
        Assert.Equal(isLocal ? 2 : 0, LocalModeManager.Instance.ListLocal.Count);
        // The server's word replaces the 5 hearts by its 3. Alone, the two starts cost one each, 5
        // - 2 = 3. A refused start costs nothing.
        Assert.Equal(code == 0 ? 3 : isLocal ? 3 : 5, InventoryManager.Instance.GetGoodsQuantity(GoodsType.Heart));
    }

    [Fact]
    public void WhoeverPlaysAloneDoesntWaitForTheServerAtEachStage()
    {
        server.Answer = (_, _) => null;
        for (short stage = 10001; stage < 10003; stage++)
        {
            Web.RequestStageStart(StageModeType.Normal, stage, 0, 0, 0, 0, 0, Note);
            // One more end for each stage: 1 after 10001, 2 after 10002.
            app.StepUntil(() => ends.Count == stage - 10000, seconds: 100);
        }
        int calls = server.Calls.Length;

        Web.RequestStageStart(StageModeType.Normal, 10003, 0, 0, 0, 0, 0, Note);

        // No step lies between request and check, so the third start ends at once, and no call has
        // gone out for it.
        Assert.Equal((3, calls), (ends.Count, server.Calls.Length));
    }

    [Fact]
    public void ASecondStartWaitsForNothing()
    {
        Web.RequestStageStart(StageModeType.Normal, 10003, 0, 0, 0, 0, 0, Note);
        // The first request is still open, as nothing has been stepped. Both later ones are
        // dropped, not queued.
        Web.RequestStageStart(StageModeType.Normal, 10004, 0, 0, 0, 0, 0, Note);
        Web.RequestReStageStart(StageModeType.Normal, 10003, 0, Note);
        app.Step(20);

        Assert.Equal("api/stage/start", Assert.Single(server.Paths));
    }

    [Fact]
    public void TheServersThresholdsHold()
    {
        server.Answer = (_, _) => FakeServer.Reply(new RSStageStartPacketBody { starScores = [1, 2, 3] });
        Web.RequestStageStart(StageModeType.Normal, 10003, 0, 0, 0, 0, 0, Note);
        app.Step(20);
        Assert.Equal([1, 2, 3], PuzzleStageManager.Instance.GetStarScore() ?? []);
    }
}
