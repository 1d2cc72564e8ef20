namespace Game.Shop;

/// <summary>Writes a price: coins, gems or hearts with their sign, or money as the store writes it.</summary>
internal static class ShopPrice
{
    public static void Show(in ShopTable row, Sprite? icon, Label? price)
    {
        bool isCash = row.moneyType == (short)GoodsType.Cash;
        icon?.Node.SetActiveSelf(!isCash && row.price > 0);
        price?.Node.SetActiveSelf(isCash || row.price > 0);
        if (isCash)
            price.SetText(InAppPurchaseManager.Instance.GetProductPrice(row.index));
        else if (row.price > 0 && GameTableManager.GetNullableData<ItemTable>(row.moneyType) is { } goods)
        {
            icon.SetSprite(goods.icon);
            price.SetText(UIUtils.GetCountComma(row.price));
        }
    }
}
