namespace Game.Shop;

/// <summary>A pack of several things, with a picture as wide as the shelf.</summary>
public sealed class UIScrollItemShopPackage : UIScrollItemShopBase
{
    private const int DISCOUNT = 2;
    private const float PALE = 0.5f;

    public Label? mTitle;
    public Node? mPromotionObject;
    public Label? mCountPer;
    public Sprite? mItemIcon;

    /// <summary>Lies on the picture when there is none left.</summary>
    public Node? mSoldOutStamp;

    public override void SetInfo(ShopWrppingTable? entry, Action<ShopWrppingTable>? click, Action? refresh)
    {
        base.SetInfo(entry, click, refresh);
        if (entry is not { mTable: var row } || UIUtils.GetPackage(row.index) is not { } package)
            return;
        mItemIcon.SetSprite(package.shopImg);
        mItemIcon?.Alpha = entry.IsSoldOut ? PALE : 1;
        mSoldOutStamp.SetActiveSelf(entry.IsSoldOut);
        ItemSellLimit();
        mTitle.SetText(GetTitle());
        mPromotionObject.SetActiveSelf(!entry.IsSoldOut && row.promotionType == DISCOUNT && row.promotionValue >= 1);
        mCountPer.SetText($"-{row.promotionValue}%");
        SetPerchase();
    }

    /// <summary>Shows what is inside.</summary>
    public void OnDeatilClick()
    {
        if (mWrppingTable is { } entry)
            UIManager.Instance.OpenModalWindow<UIPackageItemExplainPopup>()?.SetPackageIndex(entry.mTable.itemId);
    }
}
