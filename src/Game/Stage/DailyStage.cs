namespace Game.Stage;

/// <summary>The stages with borrowed helpers, which change every day.</summary>
internal static class DailyStage
{
    private const int TEXT_ANOTHER_DAY = 1019036;

    /// <summary>Whether the day of the running one is over.</summary>
    public static bool IsLate => UserManager.Instance.GetLastSelectStageDay() != UserManager.Instance.GetDayOfYear();

    /// <summary>Whether the running one can be played again: on its own day, for a heart. If not, the player is told.</summary>
    public static bool CanRestart()
    {
        if (!IsLate)
            return UIUtils.HasHeart();
        UIWindowToast.Open(GameTableManager.GetText(TEXT_ANOTHER_DAY), 1);
        return false;
    }
}
