using Tests.Game.Net;

namespace Tests.Game.Stage.Result;

public sealed class StageEndRequestTests : ServerTest
{
    private const short STAGE = 10003;
    private const int GOLD = (int)GoodsType.Gold;
    private const int HEART = (int)GoodsType.Heart;
    private const int STAR = (int)GoodsType.Star;
    private const int PIECES = 1120;

    private UIGameReultData? record;

    public StageEndRequestTests()
    {
        Use<ItemTable>("item.csv", $"index,invenType\n{GOLD},Goods\n{STAR},Goods\n{HEART},Goods\n{PIECES},CharacterPieces");
        Use<NormalStageTable>("stage_normal.csv",
            $"index,gold,heart,limitValue,rewardId,rewardCnt,starScore,starGold\n{STAGE},50,2,20,{PIECES},5,\"{{1000,2000,3000}}\",\"{{10,20,30}}\"");
        GameTableManager.Instance.ContentsConf = new ContentsConfiguration { heartMax = 5, heartRegen = 1800 };
        GameTableManager.Instance.SystemConf = new SystemConfiguration { fomulaGold = 10 };
        PuzzleStageManager.Instance.StarScores = [1000, 2000, 3000];
        UserManager.Instance.SetClearStage(new StageClearInfo { mIndex = STAGE, mGrade = 0 });
        LogManager.GetLogValue().StageLimitAdd(20);
        LogManager.GetLogValue().UseLimitAdd(17);
    }

    [Fact]
    public void TheServersRewardsAreTakenOnce()
    {
        server.Answer = (path, _) => path != "api/stage/end" ? FakeServer.Reply() : FakeServer.Reply(new RSStageEndPacketBody
        {
            grade = 2,
            isFirstClear = 1,
            received =
            [
                new RewardItem { itemId = GOLD, quantity = 90, total = 190 },
                new RewardItem { itemId = HEART, quantity = 2, total = 4 },
                new RewardItem { itemId = GOLD, quantity = 500, total = 690, byMail = 1 },
            ],
        });

        End(StageModeType.Normal, score: 2500);

        Assert.Equal((190L, 4L), (Have(GoodsType.Gold), Have(GoodsType.Heart)));
        Assert.Equal((2, 2, true, 1), (record!.mGrade, record.mHartCount, record.mFirstClear, UserManager.Instance.GetMailTotalCount()));
        Assert.Equal((2, STAGE), (UserManager.Instance.GetClearStage(STAGE)!.mGrade, LocalModeManager.Instance.NormalBestStage));
    }

    /// <summary>Pay that isn't given yet is shown all the same.</summary>
    [Theory]
    [InlineData(1, 2500, 2, "1120x5 8x2 10x110")]
    [InlineData(1, 999, 0, "1120x5 10x80")]
    [InlineData(0, 2500, 0, "")]
    public void WithoutAServerTheSameRulesPay(short result, int score, short grade, string received)
    {
        server.Answer = (_, _) => null;

        End(StageModeType.Normal, score, result);

        Assert.Equal("0 True", ends.Single());
        Assert.Equal(received, string.Join(' ', record!.received.Select(item => $"{item.itemId}x{item.quantity}")));
        Assert.Equal((grade, LocalModeManager.IsLocal, 0L), (record.mGrade, true, Have(GoodsType.Gold)));
        Assert.Equal(result == 1 ? 5 : 0, InventoryManager.Instance.GetInventoryInfo<Pieces>(ItemType.CharacterPieces, PIECES)?.mCount ?? 0);
        StageEndData end = LocalModeManager.Instance.ListLocal.Single().endData!;
        Assert.Equal((result, score, 3), (end.result, end.starScore, end.leftCnt));
    }

    /// <summary>Begun without a server, the game doesn't know how well a stage was played before.</summary>
    [Fact]
    public void StarsThatMayHaveBeenEarnedBeforeArentPromised()
    {
        server.Answer = (_, _) => null;
        UserManager.Instance.StageListClear();
        LocalModeManager.Instance.FloorAllInfo = new RSFloorAllPacketBody { floors = [90100] };
        LocalModeManager.Instance.NormalBestStage = STAGE;

        foreach (int score in (int[])[1500, 3500])
        {
            LocalModeManager.Instance.IsLocalMode = false;
            End(StageModeType.Normal, score);
            Assert.Equal("10x80", string.Join(' ', record!.received.Select(item => $"{item.itemId}x{item.quantity}")));
        }
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void ContinuesForAdvertsAreKeptUntilTheServerHearsOfThem(bool answers, int kept)
    {
        server.Answer = (_, _) => answers ? FakeServer.Reply(new RSStageEndPacketBody()) : null;
        AdManager.Instance.SetRecords(new AdRewardData { expire = ServerClock.Seconds + 3600, stageContCnt = 1 });
        LocalModeManager.Instance.SetSyncContinueCnt();

        End(StageModeType.Normal, score: 2500);

        Assert.Equal(kept, LocalModeManager.Instance.GetSyncContinueCnt());
    }

    [Theory]
    [InlineData(true, "0 True")]
    [InlineData(false, "-1 False")]
    public void OtherStagesAskWhetherToTryAgain(bool again, string end)
    {
        server.Answer = (_, _) => null;
        End(StageModeType.Special, score: 10);
        Assert.Empty(ends);
        server.Answer = (_, _) => FakeServer.Reply(new RSStageEndPacketBody());

        UIWindowDialogCommon dialog = Open<UIWindowDialogCommon>()!;
        Assert.Equal((GameTableManager.GetText(UIWindowDialogCommon.TEXT_WIN_KEPT), true), (dialog.mDescription!.Text, dialog.IsResendPopup));
        dialog.OnConfirmClick();
        app.StepFor(1);
        Assert.Empty(ends);
        if (again)
            dialog.OnConfirmClick();
        else
            dialog.OnClose();
        app.Step(20);

        Assert.Equal(end, Assert.Single(ends));
        Assert.False(LocalModeManager.IsLocal);
    }

    private static long Have(GoodsType goods) => InventoryManager.Instance.GetGoodsQuantity(goods);

    private void End(StageModeType mode, int score, short result = 1)
    {
        Web.RequestStageEnd(mode, STAGE, result, score, eventScore: 0, bossKey: 0, end =>
        {
            Note(end);
            record = end.body as UIGameReultData;
        });
        app.Step(20);
    }
}
