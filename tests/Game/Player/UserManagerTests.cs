/*
 * Checks the rules by which the user manager keeps progress, grades, defeats and the stages of a
 * day, mostly without a server. The tests call its setters in the order in which play or a login
 * would, then read the derived values. The manager is a singleton, so the last test also checks
 * that a logout empties it and its neighbours.
 */
namespace Tests.Game.Player;

public sealed class UserManagerTests : AppTest
{
    private const short LAST = 10100;

    private static UserManager User => UserManager.Instance;

    /// <summary>
    /// Without a win the range's first stage is next. Winning 10001 again after 10002 doesn't set
    /// the player back, so 10003 follows; after the last stage there is no 10101, and he stays on
    /// 10100.
    /// </summary>
    [Theory]
    [InlineData(new short[] { }, 10001)]
    [InlineData(new short[] { 10001, 10002, 10001 }, 10003)]
    [InlineData(new short[] { LAST, LAST }, LAST)]
    public void ThePlayerGoesOnAfterTheLastStageHeWon(short[] won, short next)
    {
        GameTableManager.Instance.SystemConf = new SystemConfiguration { mainStageRange = [10001, LAST] };
        foreach (short stage in won)
            User.SetBestStageIndex(StageModeType.Normal, stage);

        User.GetLastSelectStage(out StageModeType mode, out short index, out _);
        Assert.Equal((StageModeType.Normal, next), (mode, index));
    }

    [Fact]
    public void WhoIsThroughGoesOnOnTheHardRoad()
    {
        // Progress is there before the tables are.
        User.SetBestStageIndex(StageModeType.Normal, LAST);
        User.SetBestStageIndex(StageModeType.Hard, LAST);
        User.SetClearStage(new StageCleared { stageId = LAST, grade = 1 });
        GameTableManager.Instance.SystemConf = new SystemConfiguration { mainStageRange = [10001, LAST] };

        User.GetBestStageInfo(out StageModeType mode, out short index);
        // With both roads at their end the hard one is chosen, and the normal one still reports
        // 10100, not a stage beyond the range.
        Assert.Equal((StageModeType.Hard, LAST, LAST), (mode, index, User.GetBestStageNormal()));
    }

    [Fact]
    public void TheStarsOfADayAreThoseOfItsStages()
    {
        User.SetServerTime(100);
        User.SetSpecialMissionStage(expire: 200, [new SpecialMission { id = 13001, grade = 1 }], [new SpecialMission { id = 13002 }]);
        Assert.Equal((1, 0), (User.GetSpecialGradeData(13001), User.GetSpecialGradeData(13002)));
        // At 201 the day that expired at 200 is over. Setting a grade for 13002 then must not keep
        // the star of 13001, which falls from 1 to 0.
        User.SetServerTime(201);
        User.SetSpecialGradeData(13002, 3);
        Assert.Equal((0, 3), (User.GetSpecialGradeData(13001), User.GetSpecialGradeData(13002)));
    }

    [Fact]
    public void StagesKeepTheirBestGrade()
    {
        foreach (short grade in (short[])[2, 3, 1])
            User.SetClearStage(new StageCleared { stageId = 10005, grade = grade });

        // Three results for one stage count as one stage, and only the best grade stays: the total
        // is 3, neither the sum 6 nor the last grade 1.
        Assert.Equal((1, 1, 3), (User.GetClearStageCount(), User.GetStage3Grade(), User.GetTotalStageGrade()));
    }

    [Fact]
    public void DefeatsCountOnOneStageOnly()
    {
        foreach (short stage in (short[])[10020, 10020, 10020, 10021])
            User.SetConsDefeat(result: 0, stage);
        // The first defeat on another stage only begins a new row, so the count is 0 after 10021,
        // whatever 10020 had gathered; the next defeat there makes it 1.
        Assert.Equal(0, User.ConsDefeats);

        User.SetConsDefeat(result: 0, stage: 10021);
        Assert.Equal(1, User.ConsDefeats);
    }

    [Fact]
    public void StagesWonBeforeThereWereAccountsStillCount()
    {
        LocalPrefs.SetIntFromKey("LAST_STAGE_WON", 10003);
        LocalPrefs.SetIntFromKey("STAGE_GRADE_10002", 3);
        User.Initialize();

        Assert.Equal(10004, User.GetBestStageNormal());
        // The list runs from 10001 to the last stage won, 10003. Stages without a stored grade are
        // in it with 0.
        Assert.Equal([0, 3, 0], User.GetClearStageList().Values.Select(stage => (int)stage.mGrade));
    }

    [Fact]
    public void ALogoutForgetsThePlayer()
    {
        User.SetUserkey(77);
        User.SetConsDefeat(result: 0, stage: 10001);
        // A second defeat on the same stage is needed to raise the count above 0; after one alone
        // the check below would prove nothing.
        User.SetConsDefeat(result: 0, stage: 10001);
        User.SetChallengeInfo(new RSChallengeLobbyPacketBody { finalStep = 4 });
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, 500);
        LobbyBGManager.Instance.SetStar(12, isReserve: false);

        IPlayerService.ForgetAll();

        // The challenge begins at stage 1, so 1 and not 0 is its forgotten state.
        Assert.Equal((false, 0, 1, 0L, (short)0), (User.IsHaveUserkey(), User.ConsDefeats, User.GetChallengeStage(),
            InventoryManager.Instance.GetGoodsQuantity(GoodsType.Gold), LobbyBGManager.Instance.mStar));
    }
}
