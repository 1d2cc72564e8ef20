using Server.Requests;

namespace Server.Player;

/// <summary>What players write for others to read.</summary>
internal static class Texts
{
    private const int LONGEST_NAME = 20;
    private const int LONGEST = 200;

    /// <summary>Whether a name is fit for somebody or something in the town.</summary>
    public static bool IsGoodName(this Call call, string name) => name.Length is > 0 and <= LONGEST_NAME
        && !call.Tables.Rows<FilterTable>().Any(word => name.Contains(word.text, StringComparison.OrdinalIgnoreCase));

    public static string Shorten(this string? text) => text == null ? "" : text.Length <= LONGEST ? text : text[..LONGEST];
}
