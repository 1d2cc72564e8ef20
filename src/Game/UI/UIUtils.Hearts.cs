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
        UIUtils.CreateShopHeartUI();
        return false;
    }
}
