namespace Game.Shop;

/// <summary>Sells a row of the shop, for goods or for money.</summary>
internal static class ShopSale
{
    private const int TEXT_NOT_NOW = 11001001;

    /// <param name="callback">Is given the answer of whoever sells it.</param>
    public static void Sell(ShopTable row, Action<RSCallBackData> callback)
    {
        if (row.moneyType != (short)GoodsType.Cash)
            WebManager.Instance.RequestShopBuy(row.index, callback);
        // The store knows what was paid before. The server would say that the player has had it.
        else if (InAppPurchaseManager.Instance.IsOnItsWay(row.index))
            InAppPurchaseManager.Instance.PurchageItem(row, callback);
        else
            WebManager.Instance.RequestShopCheck(row.index, OnChecked);

        void OnChecked(RSCallBackData reply)
        {
            if (reply.code == 0)
            {
                InAppPurchaseManager.Instance.PurchageItem(row, callback);
                return;
            }
            UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, TEXT_NOT_NOW);
            callback(reply);
        }
    }
}
