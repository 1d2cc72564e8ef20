/*
 * Passes shop limits, shop settings and special offers from three server replies on to
 * GameTableManager and UserManager.
 */
namespace Game.Shop;

/// <summary>What the shop hears with the login and in the lobby.</summary>
public static class ShopReplies
{
    extension(WebManager)
    {
        public static void SetShopTableWrapping(ShopLimit[]? limits, ShopConfigData[]? configs)
        {
            GameTableManager.Instance.SetLimitData(limits);
            // No settings means nothing is set, so the detail reply, which brings only limits,
            // leaves those from the login alone.
            Array.ForEach(configs ?? [], GameTableManager.Instance.SetShopConfigData);
        }
    }

    [Hears]
    private static void Hear(RSLoginPacketBody login) => WebManager.SetShopTableWrapping(login.shopLimits, login.shopConfigs);

    [Hears]
    private static void Hear(RSUserDetailPacketBody detail) => WebManager.SetShopTableWrapping(detail.shopLimits, configs: null);

    [Hears]
    private static void Hear(RSUserLobbyPacketBody lobby) => UserManager.Instance.SetSpecialOfferInfo(lobby.spoffers);
}
