namespace Game.Shop;

/// <summary>Says that prices in money are only played. It stays away where the player really pays.</summary>
public sealed class UINoCharge : Component
{
    public Node mNote = null!;

    /// <summary>The shelf of which it speaks, as long as that has such a price; none for a single price.</summary>
    public ShopTabTalbeType mShelf;

    protected override void OnShown() =>
        mNote.Active = !InAppPurchaseManager.Instance.Store.Charges && (mShelf == ShopTabTalbeType.None || HasPrice(mShelf));

    private static bool HasPrice(ShopTabTalbeType shelf) => GameTableManager.Instance.GetTabShopTableList(shelf)?
        .Exists(offer => offer.mTable.moneyType == (short)GoodsType.Cash) == true;
}
