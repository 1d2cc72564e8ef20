namespace Tests.Game.Player;

public sealed class LocalSaveTests : AppTest
{
    private static LocalModeManager Save => LocalModeManager.Instance;
    private static UserManager User => UserManager.Instance;

    private string FileOf(string key) => Path.Combine(app.Storage.Persistent, "LocalMode", key, "usertotal.csv");

    public LocalSaveTests()
    {
        SystemManager.DeviceID = "here";
        GameTableManager.Instance.ContentsConf = new ContentsConfiguration { heartMax = 5, heartRegen = 1800 };
        User.SetServerTime(1_000_000);
    }

    [Fact]
    public void EachAccountHasASaveOfItsOwn()
    {
        User.SetUserName("Mara");
        Save.UserKey = 7;
        User.SetUserName("Fern");
        app.Step();

        Save.UserKey = 0;
        Assert.Equal("Mara", Save.UserName);
        Save.UserKey = 7;
        Assert.Equal(("Fern", 0L), (Save.UserName, Save.PrevUserKey));
        Assert.True(File.Exists(FileOf("device_here")) && File.Exists(FileOf("7")));
    }

    [Fact]
    public void WhoeverPlaysAfterALogoutFindsNothingOfTheOneBefore()
    {
        Save.UserKey = 7;
        Save.NormalBestStage = 10050;
        Save.UpdateFloorAll(new RSFloorAllPacketBody { floors = [90100] });

        IPlayerService.ForgetAll();
        Save.SetLocalMode(isSceneStart: true);
        Save.SetLocalMode_AfterPatch();
        Assert.Equal(10001, User.GetBestStageNormal());

        Save.UserKey = 7;
        Assert.Equal(10050, Save.NormalBestStage);
    }

    [Fact]
    public void ABrokenFileCostsOnlyTheLastChange()
    {
        Save.NormalBestStage = 10005;
        app.Step();
        Save.NormalBestStage = 10006;
        app.Step();
        File.WriteAllBytes(FileOf("device_here"), [1, 2, 3]);
        List<string> errors = app.KeepErrors();

        for (int start = 0; start < 3; start++)
        {
            Save.LoadUserTotal();
            Assert.Equal(10005, Save.NormalBestStage);
            Save.WriteUserData();
            app.Step();
        }
        Assert.Single(errors);
    }

    [Fact]
    public void TheTablesOfOldVersionsBecomeOneSave()
    {
        string folder = Path.GetDirectoryName(FileOf("device_here"))!;
        Directory.CreateDirectory(folder);
        foreach (var (name, text) in ((string, string)[])[
            ("user", "normalBestStage,heart,tutos\n10004,3,\"{500001,500002}\""),
            ("stagelocal", "type,stageId,mode\n0,10004,0\n1,10004,0"),
            ("stageStart", "index,heart\n0,4"),
            ("stageEnd", "index,result\n1,1"),
            ("character", "index,mLevel\n100,2")])
            File.WriteAllText(Path.Combine(folder, $"{name}.csv"), text);

        Assert.Equal(((short)10004, (short)3, 2, (short)2), (Save.NormalBestStage, Save.Heart, Save.Tutos.Length, Save.DicCharacter[100].mLevel));
        Assert.Equal((4, (short)1), (Save.ListLocal[0].startData!.heart, Save.ListLocal[1].endData!.result));
        app.Step();
        Assert.Equal([FileOf("device_here")], Directory.GetFiles(folder));
    }

    [Fact]
    public void AStageWithoutTheServerCostsAHeartAndIsRemembered()
    {
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, 5);
        Save.AddStageStart(StageModeType.Normal, 10001, bContinuCrash: false);
        Assert.Equal((4, 1_000_000L), (User.GetTotalHeart(), User.GetHeartTime()));

        Save.AddStageEndData(StageModeType.Normal, 10001, new StageEndData { result = 1 }, newHeart: 2);
        app.Step();
        Save.LoadUserTotal();

        Assert.Equal((5, (short)5, (short)10001), (User.GetTotalHeart(), Save.Heart, Save.NormalBestStage));
        Assert.Equal([(StageLocalData.START, true, false), (StageLocalData.END, false, true)],
            Save.ListLocal.Select(play => (play.type, play.startData != null, play.endData != null)));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(3, 60, 3)]
    [InlineData(30, 0, 29)]
    public void NobodyPaysWithMoreThanHeHas(int hearts, long endless, int left)
    {
        app.Assets.Mount(new AssetTexts { ["tables/item.csv"] = "index,effect\n7,1" });
        GameTableManager.Instance.AddTable<ItemTable>("item.csv");
        InventoryManager.Instance.SetSpecialItem(7, total: 1, User.GetCurrentServerTimeLong() + endless);
        User.SetHeartTime(User.GetCurrentServerTimeLong());
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, hearts);
        User.UpdateHeartTime();

        Save.AddStageStart(StageModeType.Normal, 10001, bContinuCrash: false);
        User.AddHearts(0);

        Assert.Equal(left, User.GetTotalHeart());
    }

    [Fact]
    public void WhoeverBeginsWithoutAServerGetsATownAndTwoHelpers()
    {
        Save.SetLocalMode(isSceneStart: true);
        Save.SetLocalMode_AfterPatch();
        User.UpdateHeartTime();

        Assert.Equal([90100, 91100], Save.FloorAllInfo.floors);
        Assert.Equal((2, (short)100, 5, true),
            (InventoryManager.Instance.GatherCharacter(), User.GetBuddy(), User.GetTotalHeart(), User.IsStageStartAble()));
    }

    [Fact]
    public void StagesFromBeforeThereWereAccountsGoAlongWithTheFirstLogin()
    {
        LocalPrefs.SetIntFromKey("LAST_STAGE_WON", 10002);
        LocalPrefs.SetIntFromKey("STAGE_GRADE_10002", 2);
        GameTableManager.Instance.SetTable(
            new NormalStageTable { index = 10001, starScore = [100, 200, 300] },
            new NormalStageTable { index = 10002, starScore = [100, 200, 300] });

        Assert.Equal([(10001, 0), (10002, 200)], Save.ListLocal.Select(play => ((int)play.stageId, play.endData!.starScore)));
        Assert.Equal(10002, Save.NormalBestStage);
    }

    [Fact]
    public void DefeatsWithoutTheServerCount()
    {
        foreach (var (stage, result) in ((short, short)[])[(10001, 0), (10002, 1), (10002, 0), (10002, 0)])
        {
            Save.AddStageStart(StageModeType.Normal, stage, bContinuCrash: false);
            Save.AddStageEndData(StageModeType.Normal, stage, new StageEndData { result = result }, newHeart: 0);
        }
        User.ConsDefeatFromLocalSync(Save.ListLocal);
        Assert.Equal((10002, 2), (User.ConsDefeatStage, User.ConsDefeats));
    }
}
