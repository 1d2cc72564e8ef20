/*
 * Checks that the gacha chances sent by the server replace those of the table, at a second login
 * too.
 */
namespace Tests.Game.Player;

public sealed class PlayerViewsTests : AppTest
{
    [Fact]
    public void ASecondLoginBringsItsOwnChances()
    {
        GameTableManager tables = GameTableManager.Instance;
        tables.SetTable(new GachaTable { index = 1, itemId = 120, probability = 10 });
        foreach (int chance in (int[])[30, 50])
        {
            // Drops the settings of the login before, so the second round ends at 50 and not at 30
            // or the table's 10.
            tables.ClearServerSettings();
            WebManager.SetGachaTableWrapping([new GachaConfigData { id = 120, probability = chance }]);
            PlayerViews.Rebuild();
            Assert.Equal(chance, Assert.Single(tables.GetGachaGroup(0)!).probability);
        }
    }
}
