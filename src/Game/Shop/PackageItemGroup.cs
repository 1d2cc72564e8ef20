namespace Game.Shop;

/// <summary>Places for the things of a pack. There is a group for each number of them.</summary>
public sealed class PackageItemGroup : Component
{
    public Node[] itemParents = [];
    public Label[] mItemAmounts = [];

    private UIStandardItem?[] items = [];

    public void Show(PackageTable package)
    {
        if (items.Length == 0)
            items = [.. itemParents.Select(UIUtils.CreateItem)];
        for (int i = 0; i < items.Length; i++)
        {
            if (GameTableManager.GetNullableData<ItemTable>(package.content![i]) is not { } thing)
                continue;
            items[i]?.SetItem(thing.index, isShowShadow: false);
            // What lasts for a time says so in its picture.
            mItemAmounts[i].Node.Active = thing.limitType == 0;
            mItemAmounts[i].Text = UIUtils.GetCountComma(package.count![i]);
        }
    }
}
