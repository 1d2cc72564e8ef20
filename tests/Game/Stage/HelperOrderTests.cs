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

    /// <summary>
    /// Honey breaks at Flint's blow; balloons and padlocks wait for their colour. One colour of five is too little for
    /// Ember; one of four will do, whatever colour changers fall among them.
    /// </summary>
    [Theory]
    [InlineData(10027, 170, false)]
    [InlineData(10029, 170, true)]
    [InlineData(10043, 170, false)]
    [InlineData(10078, 150, false)]
    [InlineData(10078, 170, true)]
    [InlineData(10074, 150, true)]
    public void HelpersAreRecommendedWhereTheyAreOfUse(short stage, short helper, bool expected)
    {
        LoadedGame.Prepare();
        StageMapTable map = GameTableManager.GetNullableData<StageMapTable>(stage)!.Value;
        StageBlocks blocks = new();
        blocks.Read(map);
        Assert.Equal(expected, new CharacterWrapping(new Character { mIndex = helper, mLevel = 1 }, blocks, map).IsRecoomend);
    }
}
