/*
 * Fills a reward row by giving the item id to an icon widget and writing name and quantity to the
 * label; the shorter SetInfo only unpacks its RewardItem for the longer one.
 */
namespace Game.UI.Lists;

/// <summary>A row that tells what was given and how much of it.</summary>
public sealed class UIScrollItemReward : Component
{
    private const int TEXT_UNKNOWN_ITEM = 1001050;

    public Label? mDesc;
    public Node? mItemParent;

    private UIStandardItem? mStandardItem;

    public void SetInfo(RewardItem item, Action? reciveCallBack = null) => SetInfo(item.itemId, item.quantity, reciveCallBack);

    public void SetInfo(int itemID, long quantity, Action? reciveCallBack = null)
    {
        // Made on the first fill and kept, so refilling the row doesn't stack another widget under
        // the parent.
        if (mItemParent != null)
            mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(itemID, isShowShadow: true);
        mDesc.SetText(GameTableManager.GetNullableData<ItemTable>(itemID) is { } item
            ? UIUtils.GetQuantityForX(item.name, quantity)
            : GameTableManager.GetText(TEXT_UNKNOWN_ITEM));
    }
}
