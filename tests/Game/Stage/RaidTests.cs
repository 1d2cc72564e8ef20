using Game.Tools;

namespace Tests.Game.Stage;

public class RaidTests
{
    private const int BOSS = 5001;
    private const int THREE_BOARDS = 10060;

    [Fact]
    public void ARaidTakesItsBossFromTheTablesAndEndsWithItsLastMove()
    {
        using StageGame game = new(seed: 3, stage: 7);
        game.App.Assets.Mount(new AssetTexts
        {
            ["tables/stage_raid.csv"] = $"index,stage,limitValue,bossId\n7,{THREE_BOARDS},1,{BOSS}",
            ["tables/raidBoss.csv"] = $"index,bossId\n1,{BOSS}",
            ["tables/raidLv.csv"] = "index,lv,bossHP\n3,3,900",
        });
        PuzzleKickStart start = game.App.First<PuzzleKickStart>()!;
        start.mode = StageModeType.Raid;
        start.raidBossLevel = 3;
        game.WaitFor(() => StageGame.IsPlaying, "the raid begins");

        PuzzleStageManager stage = StageGame.Stage;
        Assert.Equal((BOSS, 900, 900), (stage.RaidBossBlockIndex, stage.RaidBossMaxHp, stage.RaidBossInitHp));
        Assert.Equal(stage.CurrentMap.mapId![0], start.levelId);
        Assert.Single(stage.CurrentScroller!.PuzzleBoards);

        Hand.Swipe();
        game.WaitFor(() => StageGame.Open<UIWindowGameResult>() != null, "the raid ends");
        Assert.Equal(1, LogManager.GetLogValue().UseLimit);
        Assert.Empty(game.Errors);
    }
}
