namespace Game.UI;

// Whether the player can pay.
public static partial class UIUtils
{
    private const int TEXT_LACKS_GEMS = 1200013;
    private const int TEXT_LACKS_COINS = 1200014;
    private const int TEXT_LACKS_HEARTS = 1200015;

    /// <summary>Whether the player has enough; if not, a dialog says so and leads to the shop.</summary>
    /// <param name="isCheckOnly">Says nothing.</param>
    public static bool GoodsCheck(int type, long price, bool isCheckOnly)
    {
        GoodsType goods = (GoodsType)type;
        if (goods == GoodsType.Advertisement || InventoryManager.Instance.CheckGoodsQuantity(goods, price))
            return true;
        if (isCheckOnly)
            return false;
        (int text, ShopTabTalbeType tab) = goods switch
        {
            GoodsType.Heart => (TEXT_LACKS_HEARTS, ShopTabTalbeType.Heart),
            GoodsType.Diamond => (TEXT_LACKS_GEMS, ShopTabTalbeType.Diamond),
            GoodsType.Gold => (TEXT_LACKS_COINS, ShopTabTalbeType.Gold),
            _ => (0, ShopTabTalbeType.None),
        };
        UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, text == 0 ? "" : GameTableManager.GetText(text), answer =>
        {
            if (answer == DialogButtonClickType.Confirm && tab != ShopTabTalbeType.None)
                CreateShopUI(tab);
        });
        return false;
    }
}
