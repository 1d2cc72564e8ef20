namespace Game.Events;

/// <summary>Shows what can come out of a draw.</summary>
internal static class EventLots
{
    /// <summary>Fills as many places as there are lots, and hides the rest with all that belongs to them.</summary>
    /// <param name="places">Where the pictures go, each in a node of its own.</param>
    /// <param name="counts">Beside them.</param>
    /// <param name="items">The pictures made so far.</param>
    /// <param name="format">How a count is written.</param>
    public static void Show(List<GachaTable>? lots, Node[] places, Label[] counts, List<UIStandardItem?> items, string format)
    {
        for (int i = 0; i < places.Length; i++)
        {
            bool exists = lots.IsInOfRange(i);
            places[i].Parent?.Active = exists;
            if (!exists)
                continue;
            if (items.Count <= i)
                items.Add(UIUtils.CreateItem(places[i]));
            items[i]?.SetItem(lots![i].itemId, isShowShadow: true);
            counts[i].Text = string.Format(format, UIUtils.GetCountComma(lots![i].count));
        }
    }
}
