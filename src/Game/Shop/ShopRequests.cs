namespace Game.Shop;

/// <summary>What the server is asked about the shop.</summary>
public static class ShopRequests
{
    extension(WebManager web)
    {
        /// <summary>Asks how often each product may still be bought. Nothing is sold yet.</summary>
        public void RequestShopLimit() { }
    }
}
