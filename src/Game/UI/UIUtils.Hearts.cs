namespace Game.UI;

// A stage costs a heart.
public static partial class UIUtils
{
    /// <summary>Whether a stage can be paid for; if not, the player is led to hearts.</summary>
    public static bool HasHeart()
    {
        UserManager user = UserManager.Instance;
        user.UpdateHeartTime();
        if (user.IsStageStartAble())
            return true;
        // The shop opens only with the server. Whoever plays without it should know what he would be led there for.
        if (LocalModeManager.IsLocal)
            OfferMore(GoodsType.Heart);
        else
            UIUtils.CreateShopHeartUI();
        return false;
    }
}
