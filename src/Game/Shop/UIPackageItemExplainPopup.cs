namespace Game.Shop;

/// <summary>Lists what a pack holds, before it is bought.</summary>
[Window(30051)]
public sealed class UIPackageItemExplainPopup : UIPackageContents
{
    public UIChancesButton? mSpriteButton;

    public void SetPackageIndex(int itemId)
    {
        if (GameTableManager.GetNullableData<ItemTable>(itemId) is not { } item)
            return;
        PackageTable? package = GameTableManager.GetNullableData<PackageTable>(item.package);
        Show(item.name, package);
        mSpriteButton?.Show(package);
    }
}
