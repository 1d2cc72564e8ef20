using Game.Stage.Ready;
using Game.Tools;

namespace Tests.Game.Guilds.Raids;

/// <summary>The real boards on which guilds fight.</summary>
public sealed class RaidBoardTests : AppTest
{
    /// <summary>The game advises to bring a helper of that colour, who must find something to collect there.</summary>
    [Fact]
    public void EachHasTheColourThatItsBossCannotStand()
    {
        LoadedGame.LoadTables();
        GameTableManager tables = GameTableManager.Instance;
        StageBlocks blocks = new();
        Assert.All(tables.Rows<RaidStageTable>(), raid =>
        {
            blocks.Read(GameTableManager.GetNullableData<StageMapTable>(raid.stage));
            Assert.Contains(tables.GetRaidBossTableByBossId(raid.bossId)!.Value.attribution, blocks.Colors);
        });
    }
}
