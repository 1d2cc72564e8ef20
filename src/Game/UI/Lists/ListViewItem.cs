namespace Game.UI.Lists;

/// <summary>One row object of a list and the index that it shows now.</summary>
public sealed class ListViewItem(Node row, int index)
{
    public int mIndex = index;
    public Node mGameObject { get; } = row;
}
