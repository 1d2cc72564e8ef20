/*
 * Walks through the shop as a buyer, as somebody without money and under the laws of Japan, and
 * through the quest window to claim a reward. Every way is a chain of presses that ends by looking
 * at a window.
 */
namespace Ways;

/// <summary>Ways to goods.</summary>
public static class GoodsWays
{
    [Way]
    public static void Buying(Walk walk) => walk.Come(won: 12)
        .Press<UIWindowTopWidget>("coins/more")
        .Press<UIWindowShop>("coins/list/1/card/price")
        .Press<UIShopBuyPopup>("buy")
        .See<UIWindowShop>();

    [Way]
    public static void ShopWithoutMoney(Walk walk) => walk.WithoutMoney().Come(won: 30)
        .Press<UIWindowTopWidget>("gems/more")
        .See<UIWindowShop>()
        .Press<UIWindowShop>("tabs/packs")
        .See<UIWindowShop>();

    [Way]
    public static void LawsOfJapan(Walk walk)
    {
        walk.Come(won: 12);
        // The country changes after the arrival but before the shop opens, and the doors to the
        // laws are then expected in two places: two papers in the shop, and three in the support
        // tab of the options.
        App.Current.Device.Country = "JP";
        walk.Press<UIWindowTopWidget>("gems/more")
            .Press<UIWindowShop>("law/japan/payment")
            .Press<UIHousePaper>("close")
            .Press<UIWindowShop>("law/japan/commerce")
            .Press<UIHousePaper>("close")
            .Press<UIWindowShop>("close")
            .Press<UIWindowLobby>("more")
            .Press<UIWindowLobby>("sheet/options")
            .Press<UIOptionPopup>("tabs/support")
            .Press<UIOptionPopup>("doors/laws/payment")
            .Press<UIHousePaper>("close")
            .Press<UIOptionPopup>("doors/laws/commerce")
            .Press<UIHousePaper>("close")
            .Press<UIOptionPopup>("doors/laws/paid")
            .Press<UIHousePaper>("close")
            .See<UIOptionPopup>();
    }

    [Way]
    public static void QuestClaimed(Walk walk) => walk.Come(won: 12)
        .Press<UIWindowLobby>("quests")
        .Press<UIWindowQuest>("once_tab")
        .Press<UIWindowQuest>("once/top/claim")
        .Press<UIRewardSinglePopUp>("thanks")
        .See<UIWindowQuest>();
}
