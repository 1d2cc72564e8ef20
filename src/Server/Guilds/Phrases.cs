using System.Globalization;
using System.Text;

namespace Server.Guilds;

/// <summary>What neighbours understand of that which players write.</summary>
internal static class Phrases
{
    /// <summary>What a player's words call for; empty when they say nothing that neighbours understand.</summary>
    public static string CallFor(IReadOnlyList<ChatLine> lines, string text)
    {
        const string HEARD = "heard ";
        string said = Fold(text) + " ";
        // "Good night" begins like "Good": the longest is meant.
        return lines.Where(line => line.when.StartsWith(HEARD, StringComparison.Ordinal))
            .SelectMany(line => line.Folded.Select(known => (line.when, known))).Where(it => Begins(said, it.known))
            .OrderByDescending(it => it.known.Length).FirstOrDefault().when?[HEARD.Length..] ?? "";
    }

    // Words end with a space where a language has any.
    private static bool Begins(string said, string known) => known != "" && said.StartsWith(known[^1] < 0x2E80 ? known + " " : known, StringComparison.Ordinal);

    /// <summary>Letters and figures alone count.</summary>
    public static string Fold(string text)
    {
        StringBuilder folded = new();
        foreach (char sign in text.Normalize(NormalizationForm.FormKC).ToLowerInvariant())
        {
            if (char.IsLetterOrDigit(sign) || char.GetUnicodeCategory(sign) is UnicodeCategory.NonSpacingMark)
                folded.Append(sign);
            else if (folded.Length > 0 && folded[^1] != ' ' && char.IsWhiteSpace(sign))
                folded.Append(' ');
        }
        return folded.ToString().TrimEnd();
    }
}
