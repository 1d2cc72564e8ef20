namespace Game.Core.Utilities;

/// <summary>Enum values by number or name; what can't be read is the value 0.</summary>
public static class EnumUtil
{
    public static bool Contains<T>(int value, out T result) where T : struct, Enum =>
        Members<T>.ByNumber.TryGetValue(value, out result);

    public static T Parse<T>(int value) where T : struct, Enum => Members<T>.ByNumber.GetValueOrDefault(value);
    public static bool TryParse<T>(int value, out T result) where T : struct, Enum => Contains(value, out result);

    /// <summary>The only one that throws when the text names no value.</summary>
    public static T Parse<T>(string value, bool ignoreCase = true) where T : struct, Enum =>
        Enum.Parse<T>(value, ignoreCase);

    public static bool TryParse<T>(string? value, out T result) where T : struct, Enum =>
        TryParse(value, ignoreCase: true, out result);

    public static bool TryParse<T>(string? value, bool ignoreCase, out T result) where T : struct, Enum =>
        Enum.TryParse(value, ignoreCase, out result);

    private static class Members<T> where T : struct, Enum
    {
        public static readonly Dictionary<long, T> ByNumber =
            Enum.GetValues<T>().Distinct().ToDictionary(member => Convert.ToInt64(member));
    }
}
