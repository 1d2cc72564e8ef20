namespace Game.UI.Lists;

/// <summary>One row object of a list and the index that it shows now.</summary>
internal sealed class ListViewItem(Node row)
{
    public int mIndex = -1;
    public Node mGameObject => row;
}
