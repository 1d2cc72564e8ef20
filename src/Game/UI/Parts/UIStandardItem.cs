namespace Game.UI.Parts;

/// <summary>Shows any item, each kind in its own look.</summary>
public sealed class UIStandardItem : Component
{
    /// <summary>One look for each <see cref="ItemType"/>, in their order.</summary>
    public UIStandardItemBase[] mItemList = [];

    /// <summary>Only packages can be tapped, to see what is inside.</summary>
    public TouchArea? mCollider;

    public void SetItem(int index, bool isShowShadow)
    {
        ItemType type = UIUtils.GetItemType(index);
        for (int i = 0; i < mItemList.Length; i++)
        {
            UIStandardItemBase look = mItemList[i];
            look.Node.Active = i == (int)type;
            if (!look.Node.Active)
                continue;
            look.SetItemInfo(index, this);
            look.SetShowShadow(isShowShadow);
        }
    }

    public void IsPackageItem(bool isPackage) => mCollider?.Enabled = isPackage;
}
