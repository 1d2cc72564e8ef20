using Game.Tools;
using Shared.Rows;

namespace Tests.Game.Stage;

public class HelperOrderTests : AppTest
{
    /// <summary>Levels: Russet 3, Clovie 9, Pebble 5. Clovie finds nothing to charge her here.</summary>
    [Theory]
    [InlineData(0, "Russet Pebble Clovie")]
    [InlineData(1, "Pebble Russet Clovie")]
    [InlineData(2, "Pebble Russet Clovie")]
    [InlineData(3, "Russet Pebble Clovie")]
    public void WhoIsOfUseComesFirstThenTheOrderThatThePlayerLikes(int choice, string expected)
    {
        LoadedGame.Prepare();
        StageBlocks blocks = new();
        // Orange and blue pieces.
        blocks.Colors.AddRange([1003, 1001]);
        List<CharacterWrapping> helpers = [.. from it in ((short, short)[])[(100, 3), (110, 9), (130, 5)]
            select new CharacterWrapping(new Character { mIndex = it.Item1, mLevel = it.Item2 }, blocks, map: null)];

        helpers.Sort(new HelperOrder(choice));

        Assert.Equal(expected, string.Join(' ', helpers.Select(helper => helper.mName)));
    }

    /// <summary>Honey breaks at a blow; balloons and padlocks wait for their colour.</summary>
    [Theory]
    [InlineData(10027, false)]
    [InlineData(10029, true)]
    [InlineData(10043, false)]
    public void FlintIsRecommendedOnlyWhereHeBreaksSomething(short stage, bool expected)
    {
        LoadedGame.Prepare();
        StageMapTable map = GameTableManager.GetNullableData<StageMapTable>(stage)!.Value;
        StageBlocks blocks = new();
        blocks.Read(map);
        Assert.Equal(expected, new CharacterWrapping(new Character { mIndex = 170, mLevel = 1 }, blocks, map).IsRecoomend);
    }

    [Fact]
    public void EveryStageHasHelpersWhomItSuitsBest()
    {
        LoadedGame.Prepare();
        Character[] all = [.. GameTableManager.Instance.Rows<CharacterTable>().Select(row => new Character { mIndex = row.index, mLevel = 1 })];
        StageBlocks blocks = new();
        foreach (StageMapTable map in GameTableManager.Instance.Rows<StageMapTable>())
        {
            blocks.Read(map);
            int suited = all.Count(helper => new CharacterWrapping(helper, blocks, map).IsRecoomend);
            Assert.True(suited > 0 && suited < all.Length / 2, $"{suited} in stage {map.index}");
        }
    }
}
