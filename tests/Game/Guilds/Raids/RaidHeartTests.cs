namespace Tests.Game.Guilds.Raids;

/// <summary>The town takes the heart of a fight when it ends. The player always sees what he has.</summary>
public sealed class RaidHeartTests : IDisposable
{
    private readonly Walk walk = new();

    private static long Hearts => InventoryManager.Instance.GetGoodsQuantity(GoodsType.Heart);

    [Fact]
    public void AFightCostsAHeartAndNoneWhenTheGameIsKilled()
    {
        RaidWays.Meet(walk);
        long hearts = Hearts;
        Begin();
        Assert.Equal(hearts - 1, Hearts);

        // His session has run out, so that he is signed in before the town hears of the end.
        UserManager.Instance.SetSessionId("lapsed");
        walk.RunOut().Press<UIWindowGameResult>("guild").See<UIWindowGuild>();
        Assert.Equal(hearts - 1, Hearts);

        Begin();
        Assert.Equal(hearts - 2, Hearts);
        walk.Come();
        Assert.Equal(hearts - 1, Hearts);
    }

    [Fact]
    public void AFightWithoutAnAnswerAtItsEndCostsNothing()
    {
        RaidWays.Meet(walk);
        long hearts = Hearts;
        Begin();
        walk.CutLine().RunOut().See<UIWindowDialogCommon>().MendLine().Press<UIWindowDialogCommon>("cancel").TakeGreetings()
            .Await(() => Hearts == hearts, "his heart");
    }

    public void Dispose() => walk.Dispose();

    private void Begin() => walk.Press<UIWindowGuild>("fight").Press<UIWindowStageReady>("starts").See<UIWindowStageScreen>();
}
