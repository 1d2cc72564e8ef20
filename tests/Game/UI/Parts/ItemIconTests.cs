/*
 * Puts each item of the loaded item table into one standard icon and collects the visible sprites
 * that are larger than the room.
 */
using Game.Tools;

namespace Tests.Game.UI.Parts;

public sealed class ItemIconTests : AppTest
{
    /// <summary>Letters, prizes and parcels leave this much room, whatever lies in them.</summary>
    private const float ROOM = 182;

    [Fact]
    public void EveryItemFitsIntoItsPlace()
    {
        LoadedGame.LoadTables();
        UIStandardItem icon = UIUtils.CreateItem(app.Root)!;
        List<string> large = [];
        foreach (ItemTable item in GameTableManager.Instance.FindTable<ItemTable>()!.Values)
        {
            // The same icon takes item after item, so only parts that are active for the current
            // one are measured, in the icon's own space.
            icon.SetItem(item.index, isShowShadow: true);
            large.AddRange(icon.Node.GetAll<Sprite>().Where(part => part.Node.ActiveInTree)
                .Select(part => part.Bounds(icon.Node).Size).Where(size => Math.Max(size.X, size.Y) > ROOM)
                .Select(size => $"{item.index} {item.icon}: {size}"));
        }
        // Comparing with an empty list names every item that is too large when the test fails.
        Assert.Equal([], large);
    }
}
