/*
 * Opens the tabbed shop, the heart shop and the question before a purchase. The two shops don't
 * stay open together: each door first closes the other shop and the purchase popup, then opens its
 * own window through WhenOnline. The private methods at the end tie a shortcut to a fixed tab of
 * CreateShopUI.
 */
namespace Game.Shop;

/// <summary>The ways into the shops.</summary>
public static class ShopDoors
{
    extension(UIUtils)
    {
        /// <summary>Opens the shop at a tab.</summary>
        public static void CreateShopUI(ShopTabTalbeType tab)
        {
            UIManager windows = UIManager.Instance;
            windows.FindUIWindow<UIWindowShopHeart>(active: true)?.InActive();
            windows.FindUIWindow<UIShopBuyPopup>(active: true)?.InActive();
            UIWindowShopData data = new() { mTab = tab };
            // The other windows are closed before this, so they stay closed even if the action
            // doesn't run.
            UIUtils.WhenOnline(() =>
            {
                // Asked when the action runs, not when it is handed over. A shop already on top
                // only switches to the new data, so no second one is stacked on it.
                if (windows.GetTopUI() is UIWindowShop shop)
                    shop.SetInfo(data);
                else
                    windows.OpenModalWindow<UIWindowShop>(data);
            });
        }

        [Opens(Shortcuts.SHOP_HEART)]
        public static void CreateShopHeartUI()
        {
            UIManager.Instance.FindUIWindow<UIWindowShop>(active: true)?.InActive();
            UIManager.Instance.FindUIWindow<UIShopBuyPopup>(active: true)?.InActive();
            if (UIManager.Instance.GetTopUI() is not UIWindowShopHeart)
                UIUtils.WhenOnline(() => UIManager.Instance.OpenModalWindow<UIWindowShopHeart>());
        }

        /// <summary>Asks whether the player wants to buy this.</summary>
        /// <param name="callback">Is given the answer of whoever sells it.</param>
        public static void CreateShopBuyPopup(in ShopTable row, Action<RSCallBackData>? callback) =>
            UIManager.Instance.OpenModalWindow<UIShopBuyPopup>()?.SetData(row, callback);
    }

    [Opens(Shortcuts.SHOP_CHAR)]
    private static void OpenHelpers() => UIUtils.CreateShopUI(ShopTabTalbeType.Characters);

    [Opens(Shortcuts.SHOP_GOLD)]
    private static void OpenGold() => UIUtils.CreateShopUI(ShopTabTalbeType.Gold);

    [Opens(Shortcuts.SHOP_DIA)]
    private static void OpenDiamonds() => UIUtils.CreateShopUI(ShopTabTalbeType.Diamond);

    [Opens(Shortcuts.SHOP_PACKAGE)]
    private static void OpenPackages() => UIUtils.CreateShopUI(ShopTabTalbeType.Package);
}
