using System.Text;
using System.Text.RegularExpressions;
using Game.Locale;
using Game.Sounds;
using Game.Tables;

namespace Content.Checks;

/// <summary>Reads every table as the game does and holds each cell against the rules of its field.</summary>
internal static partial class TableCheck
{
    /// <summary>Where a number or a name is put into a text.</summary>
    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Place { get; }

    public static IEnumerable<ContentProblem> Run(IReadOnlyCollection<ContentItem> items)
    {
        var files = TableFiles.BuiltIn.Select(file => (file, true)).Concat(TableFiles.Bundle.Select(file => (file, false)));
        foreach (var (file, isBuiltIn) in files)
        {
            var texts = new List<(ContentItem Item, Dictionary<string, string> Rows)>();
            IEnumerable<string> names = file.Name.Contains("{0}")
                ? LocailManager.Codes.Select(language => string.Format(file.Name, language))
                : [file.Name];
            foreach (string name in names)
            {
                var found = items.FirstOrDefault(item => item.Bundle == ContentFiles.BUILT_IN == isBuiltIn
                    && item.Name.EndsWith($"tables/{name}", StringComparison.OrdinalIgnoreCase));
                if (found == null)
                    continue;
                var rows = new Dictionary<string, string>();
                texts.Add((found, rows));
                foreach (ContentProblem problem in CheckTable(found, file.Row, rows))
                    yield return problem;
            }
            foreach (ContentProblem problem in CompareTexts(texts))
                yield return problem;
        }
    }

    private static IEnumerable<ContentProblem> CheckTable(ContentItem item, Type rowType, Dictionary<string, string> rows)
    {
        string[] lines = Encoding.UTF8.GetString(item.Bytes).TrimStart('\uFEFF').Split('\n');
        var columns = CsvReadHelper.GetFieldTypeList(rowType, CsvReadHelper.GetColumn(lines[0].TrimEnd('\r')));
        for (int line = 1; line < lines.Length; line++)
        {
            if (lines[line].TrimEnd('\r') is not { Length: > 0 } content)
                continue;
            List<string> cells = CsvReadHelper.GetColumn(content);
            var problems = cells.Count == columns.Count
                ? CheckRow(rowType, columns, cells)
                : [$"there are {cells.Count} cells for {columns.Count} columns"];
            if (!rows.TryAdd(cells[0], content) && rowType != typeof(FilterTable))
                problems = [.. problems, $"another row has the key {cells[0]}"];
            foreach (string problem in problems)
                yield return new ContentProblem(item.Source, line + 1, problem);
        }
    }

    private static List<string> CheckRow(Type rowType, List<FieldTypeActionData> columns, List<string> cells)
    {
        var problems = new List<string>();
        object row = Activator.CreateInstance(rowType)!;
        foreach (var (column, cell) in columns.Zip(cells))
        {
            if (column.Field == null)
                continue;
            string text = CsvReadHelper.Clean(cell);
            try
            {
                object? value = column.Fill(row, text);
                if (value == null && column.Field.FieldType.IsEnum && text.Trim() != "")
                    problems.Add($"{column.Field.Name}: '{text}' is no {column.Field.FieldType.Name}");
                problems.AddRange(ContentRuleAttribute.Problems(column.Field, value).Select(problem => $"{column.Field.Name}: {problem}"));
            }
            catch (FormatException error)
            {
                problems.Add($"{column.Field.Name}: {error.Message}");
            }
        }
        if (row is IFaulty { Fault: { } fault })
            problems.Add(fault);
        if (row is SoundInfoData sound && !App.Current.Assets.Has(SoundManager.ClipPath(sound)))
            problems.Add($"name: there is no sound '{SoundManager.ClipPath(sound)}'");
        return problems;
    }

    /// <summary>A text must be there in all languages or in none, with the same places to be filled.</summary>
    private static IEnumerable<ContentProblem> CompareTexts(List<(ContentItem Item, Dictionary<string, string> Rows)> texts)
    {
        var all = new Dictionary<string, string>();
        foreach (var (key, row) in texts.SelectMany(text => text.Rows))
            all.TryAdd(key, Places(row));
        foreach (var (item, rows) in texts)
        {
            foreach (var (key, places) in all.OrderBy(text => text.Key))
            {
                if (!rows.TryGetValue(key, out string? row))
                    yield return new ContentProblem(item.Source, 0, $"the text {key} of other languages is missing");
                else if (Places(row) != places)
                    yield return new ContentProblem(item.Source, 0,
                        $"the text {key} has the places '{Places(row)}', but '{places}' in another language");
            }
        }
    }

    private static string Places(string text) => string.Join(' ', Place.Matches(text).Select(place => place.Value).Order());
}
