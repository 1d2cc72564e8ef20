using System.Text;
using System.Text.RegularExpressions;

namespace Content.Checks;

/// <summary>What translators get wrong.</summary>
internal static partial class LanguageCheck
{
    /// <summary>Where a number or a name is put into a text, or the strength of a skill.</summary>
    [GeneratedRegex(@"\{(\d+|SK_(AV|ER|EV|CNT|TCNT|EV_CNT|EV_TCNT)\b)[^{}]*\}")]
    private static partial Regex Place { get; }

    /// <summary>A brace that belongs to no place would keep anything from being put into the text.</summary>
    public static string? FindFault(string? text)
    {
        if (text?.Contains('"') == true)
            return $"text: a plain quote is left in '{text}': write “ and ”";
        try
        {
            CompositeFormat.Parse(Place.Replace(text ?? "", ""));
            return null;
        }
        catch (FormatException)
        {
            return $"text: a brace stands alone in '{text}'";
        }
    }

    /// <summary>A text must be there in all languages or in none, with the same places to be filled.</summary>
    public static IEnumerable<ContentProblem> Compare(TableText[] languages)
    {
        if (languages.Length < 2)
            return [];
        var first = new Dictionary<string, (TableText Table, int Line, string Places)>();
        var problems = new List<ContentProblem>();
        foreach (TableText table in languages)
        {
            foreach (var (line, cells) in table.Rows)
            {
                string places = string.Join(' ', Place.Matches(string.Join(',', cells)).Select(place => place.Value).Order());
                if (!first.TryAdd(cells[0], (table, line, places)) && first[cells[0]].Places is var others && others != places)
                    problems.Add(table.Wrong(line, $"there is '{places}' to be filled, but '{others}' in {NameOf(first[cells[0]].Table)}"));
            }
        }
        foreach (TableText table in languages)
        {
            HashSet<string> own = [.. table.Rows.Select(row => row.Cells[0])];
            problems.AddRange(first.Where(text => !own.Contains(text.Key))
                .Select(text => text.Value.Table.Wrong(text.Value.Line, $"{NameOf(table)} lacks the text {text.Key}")));
        }
        return problems;
    }

    private static string NameOf(TableText table) => Path.GetFileName(table.Item.Source);
}
