namespace Game.UI;

public static partial class UIUtils
{
    /// <summary>The number in groups of three digits.</summary>
    public static string GetCountComma(long value) => value.ToString("n0", LocailManager.Instance.GetNumberFormat());

    /// <summary>The number with a few places behind the point, or whatever stands there in the player's language.</summary>
    public static string GetDecimal(float value, string format) => value.ToString(format, LocailManager.Instance.GetNumberFormat());

    public static string GetCountOf(long count, long all) => $"{GetCountComma(count)}/{GetCountComma(all)}";

    /// <summary>How much of a need is met. What goes beyond it counts for nothing more.</summary>
    public static string GetProgress(long now, long need) => GetCountOf(Math.Min(now, need), need);

    /// <summary>The number of the stage that another player is at. Lists tell the last one that he won; 0 is none.</summary>
    public static int GetStageNumber(int lastWon)
    {
        int last = GameTableManager.Instance.GetNormalMaxStage();
        return Math.Clamp(lastWon + 1, GameTables.FIRST_STAGE, last) - GameTables.FIRST_STAGE + 1;
    }
}
