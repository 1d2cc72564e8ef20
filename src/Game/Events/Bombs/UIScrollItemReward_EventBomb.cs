/*
 * Fills a row of the strongbox's prize list whenever the list updates it.
 */
namespace Game.Events.Bombs;

/// <summary>Something that may lie in a strongbox.</summary>
public sealed class UIScrollItemReward_EventBomb : Component
{
    public Label mCount = null!;
    public Node mItemParent = null!;

    private UIStandardItem? mStandardItem;

    public void SetInfo(in GachaTable lot)
    {
        // A row filled again keeps its item and changes the content.
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(lot.itemId, isShowShadow: true);
        mCount.Text = UIUtils.GetCountComma(lot.count);
    }
}
