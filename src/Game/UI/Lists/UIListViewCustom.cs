namespace Game.UI.Lists;

/// <summary>A list with something above its first row that scrolls along.</summary>
public sealed class UIListViewCustom : UIListView
{
    /// <param name="added">A widget. It moves into the list.</param>
    public void ShowAddObject(Widget? added, bool isShow)
    {
        added.SetActiveSelf(isShow);
        if (added == null)
            return;
        Vector2 middle = LeaveRoom(isShow ? added.Size.Y : 0);
        if (added.Node.Parent != mItemParent)
            added.Node.SetParent(mItemParent);
        added.Node.Position = middle;
    }
}
