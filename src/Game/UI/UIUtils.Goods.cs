namespace Game.UI;

// Whether the player can pay.
public static partial class UIUtils
{
    /// <summary>Whether the player has enough; if not, a dialog says so and leads to the shop.</summary>
    /// <param name="isCheckOnly">Says nothing.</param>
    public static bool GoodsCheck(int type, long price, bool isCheckOnly) => GoodsCheck((GoodsType)type, price, isCheckOnly);
}
