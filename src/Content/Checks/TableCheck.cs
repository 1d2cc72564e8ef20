using System.Text;
using Engine.Nodes;
using Engine.Templates;
using Game.Core.Locale;
using Game.Core.Sounds;
using Game.Tables;
using Game.Tables.Rows;

namespace Content.Checks;

/// <summary>Reads every table as the game does and holds each cell against the rules of its field.</summary>
internal static class TableCheck
{
    public static IEnumerable<ContentProblem> Run(IReadOnlyCollection<ContentItem> items)
    {
        string[] languages = [.. Enum.GetValues<LanguageType>().Where(type => type != LanguageType.Unknown)
            .Select(LocailManager.Instance.TargetLanguageTypeToCountryCode)];
        foreach (var (file, isBuiltIn) in TableFiles.BuiltIn.Select(file => (file, true)).Concat(TableFiles.Bundle.Select(file => (file, false))))
        {
            var texts = new List<(ContentItem Item, HashSet<string> Keys)>();
            foreach (string name in file.Name.Contains("{0}") ? languages.Select(language => string.Format(file.Name, language)) : [file.Name])
            {
                var found = items.FirstOrDefault(item => item.Bundle == ContentFiles.BUILT_IN == isBuiltIn
                    && item.Name.EndsWith($"tables/{name}", StringComparison.OrdinalIgnoreCase));
                if (found == null)
                    continue;
                var keys = new HashSet<string>();
                texts.Add((found, keys));
                foreach (ContentProblem problem in CheckTable(found, file.Row, keys))
                    yield return problem;
            }
            foreach (ContentProblem problem in MissingTexts(texts))
                yield return problem;
        }
    }

    private static IEnumerable<ContentProblem> CheckTable(ContentItem item, Type rowType, HashSet<string> keys)
    {
        string[] lines = Encoding.UTF8.GetString(item.Bytes).TrimStart('\uFEFF').Split('\n');
        var columns = CSVReader.CsvReadHelper.GetFieldTypeList(rowType, CSVReader.CsvReadHelper.GetColumn(lines[0].TrimEnd('\r')));
        for (int line = 1; line < lines.Length; line++)
        {
            if (lines[line].TrimEnd('\r') is not { Length: > 0 } content)
                continue;
            List<string> cells = CSVReader.CsvReadHelper.GetColumn(content);
            var problems = cells.Count == columns.Count
                ? CheckRow(rowType, columns, cells)
                : [$"there are {cells.Count} cells for {columns.Count} columns"];
            if (!keys.Add(cells[0]) && rowType != typeof(FilterTable))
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
            string text = CSVReader.CsvReadHelper.Clean(cell);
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
        if (row is SoundInfoData sound && !App.Current.Assets.Has(SoundManager.ClipPath(sound)))
            problems.Add($"name: there is no sound '{SoundManager.ClipPath(sound)}'");
        return problems;
    }

    /// <summary>A text must be there in all languages or in none.</summary>
    private static IEnumerable<ContentProblem> MissingTexts(List<(ContentItem Item, HashSet<string> Keys)> texts)
    {
        var all = texts.SelectMany(text => text.Keys).ToHashSet();
        return texts.SelectMany(text => all.Except(text.Keys).Order().Select(key =>
            new ContentProblem(text.Item.Source, 0, $"the text {key} of other languages is missing")));
    }
}
