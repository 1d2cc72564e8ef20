using System.Globalization;

namespace Server.Player;

/// <summary>What players write for others to read.</summary>
internal static class Texts
{
    private const int LONGEST_NAME = 20;
    private const int LONGEST = 200;
    private const int LONGEST_LINE = 1000;

    /// <summary>Makes one picture of several: without it, a family falls apart.</summary>
    private const char JOINER = '\u200d';

    /// <summary>Whether a name is fit for somebody or something in the town.</summary>
    public static bool IsGoodName(this Call call, string name) => name.Length is > 0 and <= LONGEST_NAME && !name.Any(IsTrick)
        && !call.Tables.Rows<FilterTable>().Any(word => name.Contains(word.text, StringComparison.OrdinalIgnoreCase));

    /// <summary>With a sign that nobody sees, a name could look like another one, too.</summary>
    private static bool IsTrick(char sign) => NameSigns.IsMarkup(sign) || IsHidden(sign);

    private static bool IsHidden(char sign) => sign is '\u115f' or '\u1160' or '\u3164' or '\uffa0'
        || char.GetUnicodeCategory(sign) is UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator
            or UnicodeCategory.ParagraphSeparator or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned;

    /// <summary>For the log: nobody writes lines of his own there, nor commands to the terminal that shows it.</summary>
    public static string OneLine(this string text) =>
        string.Concat(text.Take(LONGEST_LINE).Select(sign => char.IsControl(sign) ? ' ' : sign));

    /// <summary>What somebody wrote for others to read, without what nobody sees or what turns the words around.</summary>
    public static string Clean(this string? text) => string.Concat(text.Shorten().Where(sign => sign == JOINER || !IsHidden(sign))).Trim();

    public static string Shorten(this string? text) => text == null ? "" : text.Length <= LONGEST ? text : text[..LONGEST];
}
