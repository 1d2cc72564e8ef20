/*
 * Turns a purchase into events. One paid with real money is first noted as a completed order, and
 * then the product's id is looked up in PurchaseNames for an event of its own. Themes have a
 * separate table and say in the name what paid for them.
 */
namespace Game.Analytics;

/// <summary>Notes what players buy.</summary>
public static class PurchaseEvents
{
    extension(AttributionManager attribution)
    {
        /// <param name="transactionid">The store's number of a purchase for real money.</param>
        public void SendShopBuyEvent(int index, string transactionid)
        {
            if (!GameConfiguration.IsProductionEnv || GameTableManager.GetNullableData<ShopTable>(index) is not { } product)
                return;
            // The transaction number is used only here; other ways of paying leave no order,
            // though the named event below can still follow.
            if (product.moneyType == (int)GoodsType.Cash)
            {
                LogManager.Send("order_completed", new Dictionary<string, LogData>
                {
                    ["product"] = product.productId_g, ["transaction"] = transactionid, ["value"] = $"{product.price}", ["currency"] = "USD",
                });
            }
            // Products is asked first, so an id that stood in both tables would never reach
            // Counted. An id in neither sends no named event.
            if (PurchaseNames.Products.TryGetValue(index, out string? name))
                attribution.SendEvent(name);
            else if (PurchaseNames.Counted.TryGetValue(index, out string? counted))
                attribution.SetCountAddLog(index, counted);
        }

        public void SetCountAddLog(int index, string str)
        {
            if (GameTableManager.Instance.GetShopWrappingTable(index) is { } offer)
                attribution.SendEvent($"{str}_{offer.mLimit?.count ?? 1}");
            attribution.SendEvent($"{str}_1");
        }

        /// <param name="isPaid">Not 0 when diamonds paid for it.</param>
        public void SendThemeBuyEvent(int index, int isPaid)
        {
            // Theme 91200 becomes "tm_beach_dia" when isPaid is 1 and "tm_beach_gold" when it is
            // 0. An unknown theme is passed over.
            if (PurchaseNames.Themes.TryGetValue(index, out string? name))
                attribution.SendEvent(name + (isPaid != 0 ? "_dia" : "_gold"));
        }
    }
}
