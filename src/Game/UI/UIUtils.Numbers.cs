namespace Game.UI;

public static partial class UIUtils
{
    /// <summary>The number in groups of three digits.</summary>
    public static string GetCountComma(long value) => value.ToString("n0");
}
