namespace Tests.Game.Passes;

public sealed class PassTests : AppTest
{
    private static UserManager User => UserManager.Instance;

    [Fact]
    public void StagesThatBringMedalsCountTheirPlays()
    {
        GameTableManager.Instance.ContentsConf = new ContentsConfiguration { eventStart = 10020 };
        User.SetPlayPassInfo([1], null, 3, 12, normalStageData: [], specialStageData: [new PlayPassStageData { id = 30 }]);
        Assert.Equal(0, User.GetPlayPassStageData(StageModeType.Normal, 10021)!.cnt);

        User.SetPlayPassStageData(StageModeType.Normal, 10019, 5);
        User.SetPlayPassStageData(StageModeType.Normal, 10022, 2);
        User.SetPlayPassStageData(StageModeType.Special, 10030, 4);

        Assert.Null(User.GetPlayPassStageData(StageModeType.Normal, 10021));
        Assert.Equal((2, 0), (User.GetPlayPassStageData(StageModeType.Hard, 10022)!.cnt, User.GetPlayPassStageData(StageModeType.Special, 30)!.cnt));
    }
}
