namespace Game.Core.Utilities;

/// <summary>Splits lists written in one cell and puts texts together.</summary>
public static class Text
{
    /// <summary>The row ids in a list with commas; none when it names no id above 0.</summary>
    public static List<int>? Split2Index(string? str)
    {
        List<int>? ids = Split2Int(str, ',');
        ids?.RemoveAll(id => id <= 0);
        return ids.IsNullOrEmpty() ? null : ids;
    }

    public static List<int>? Split2Int(string? str, params char[] separators) => Split<int>(str, separators);
    public static List<float>? Split2Float(string? str, params char[] separators) => Split<float>(str, separators);

    public static List<string>? Split2Str(string? str, params char[] separators) =>
        str.IsNullOrEmpty() ? null : [.. str.Split(separators, StringSplitOptions.RemoveEmptyEntries)];

    public static string Format(string format, params object?[]? args) =>
        args.IsNullOrEmpty() ? format : string.Format(format, args);

    public static string StringBuild(string main, params object?[]? args) => main.ToStringBuilder(args);

    public static string? ToCamelCase(string? str) =>
        str is not { Length: > 1 } ? str : char.ToLowerInvariant(str[0]) + str[1..];

    private static List<T>? Split<T>(string? str, char[] separators) where T : IParsable<T>
    {
        if (str.IsNullOrEmpty())
            return null;
        List<T> numbers = [];
        foreach (string piece in str.Split(separators))
        {
            if (T.TryParse(piece, null, out T? number))
                numbers.Add(number);
        }
        return numbers;
    }
}
