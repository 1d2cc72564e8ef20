namespace Game.UI;

// A stage costs a heart.
public static partial class UIUtils
{
    private const int TEXT_NEXT_HEART = 1004012;

    /// <summary>Whether a stage can be paid for; if not, the player is led to hearts, or told when the next one comes.</summary>
    public static bool HasHeart()
    {
        UserManager user = UserManager.Instance;
        user.UpdateHeartTime();
        if (user.IsStageStartAble())
            return true;
        if (HasShortcut(Shortcuts.SHOP_HEART))
            CreateShopHeartUI();
        else
            UIWindowDialogCommon.Open(
                DialogButtonOptionType.ButtonOne, $"{GameTableManager.GetText(TEXT_NEXT_HEART)}\n{GetTimeStringAuto(user.GetHeartUpdateTime())}");
        return false;
    }
}
