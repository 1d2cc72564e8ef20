namespace Game.Stage;

/// <summary>The stages with borrowed helpers, which change every day.</summary>
internal static class DailyStage
{
    private const int TEXT_ANOTHER_DAY = 1019036;

    /// <summary>Whether the running one can be played again: on its own day, for a heart. If not, the player is told.</summary>
    public static bool CanRestart()
    {
        if (UserManager.Instance.GetLastSelectStageDay() == UserManager.Instance.GetDayOfYear())
            return UIUtils.HasHeart();
        UIWindowToast.Open(GameTableManager.GetText(TEXT_ANOTHER_DAY), 1);
        return false;
    }
}
