/*
 * Turns text into numbers, enum values, colour tags and display names, and tests which characters
 * it holds. The number readers all go through Read, which gives zero for empty text and, after
 * logging an error, for text it can't parse. No state is kept between calls.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Game.Core.Extensions;

/// <summary>Reads and tests of texts that never fail: content and servers may send anything.</summary>
public static class StringExtensions
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? value) => string.IsNullOrEmpty(value);

    /// <summary>Whether both have letters, and the same ones whatever their case.</summary>
    public static bool IsLowerEquals(this string? value, string? compare) =>
        !value.IsNullOrEmpty() && value.Equals(compare, StringComparison.OrdinalIgnoreCase);

    public static byte ToByte(this string? value) => Read<byte>(value, nameof(ToByte));
    /// <summary>
    /// Here -1 marks null or empty text only; "abc" still comes back as 0 with a logged error.
    /// </summary>
    public static int ToInt(this string? value) => value.IsNullOrEmpty() ? -1 : Read<int>(value, nameof(ToInt));
    public static uint ToUint(this string? value) => Read<uint>(value, nameof(ToInt));
    public static float ToFloat(this string? value) => Read<float>(value, nameof(ToFloat));
    public static double ToDouble(this string? value) => Read<double>(value, nameof(ToFloat));
    public static ulong ToULong(this string? value) => Read<ulong>(value, nameof(ToULong));
    public static long ToLong(this string? value) => Read<long>(value, nameof(ToLong));

    /// <summary>
    /// The tag's alpha is fixed at FF, so the colour's own alpha has no effect.
    /// </summary>
    public static string ToColorTag(this string? value, Color color) => value.IsNullOrEmpty()
        ? "EmptyException"
        : $"<color=#{Channel(color.R):X2}{Channel(color.G):X2}{Channel(color.B):X2}FF>{value}</color>";

    /// <summary>"doubleBombCount" as "double bomb count".</summary>
    public static string ToDisplayCamelCase(this string camelCase)
    {
        StringBuilder text = new(camelCase.Length + 8);
        foreach (char letter in camelCase)
        {
            // The first letter keeps its case, and each later capital starts a new word, so
            // "ABTest" becomes "A b test".
            if (text.Length > 0 && char.IsUpper(letter))
                text.Append(' ').Append(char.ToLowerInvariant(letter));
            else
                text.Append(letter);
        }
        return text.ToString();
    }

    public static string ToStringBuilder(this string main, params object?[]? args) => main + string.Concat(args ?? []);

    public static T ToEnum<T>(this string? value) where T : struct, Enum
    {
        // The success flag is dropped, so callers get whatever result holds, even after a failed
        // read.
        EnumUtil.TryParse(value, out T result);
        return result;
    }

    public static bool IsAlphaNumeric(this string? letter) =>
        !letter.IsNullOrEmpty() && letter.All(char.IsAsciiLetterOrDigit);

    /// <summary>Letters and digits, or whole Hangul syllables; single jamo don't count.</summary>
    public static bool IsAlphaNumericKorean(this string? letter) =>
        !letter.IsNullOrEmpty() && letter.All(it => char.IsAsciiLetterOrDigit(it) || it is >= '가' and <= '힣');

    private static T Read<T>(string? value, string operation) where T : struct, INumber<T>
    {
        if (value.IsNullOrEmpty())
            return T.Zero;
        // The finite test matters for float and double, where "NaN" parses but is refused here. A
        // byte of "300" already fails to parse.
        if (T.TryParse(value, null, out T number) && T.IsFinite(number))
            return number;
        Log.Error($"StringExtension.{operation}() : {value} Parsing Error!");
        return T.Zero;
    }

    /// <summary>
    /// Cuts off the fraction, so 0.5 gives 127, or 7F. Parts above 1 wrap instead of stopping at
    /// 255: 2 gives 510, which becomes 254.
    /// </summary>
    private static byte Channel(float part) => unchecked((byte)(int)(part * 255));
}
