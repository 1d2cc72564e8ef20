using System.Text;
using System.Text.Json;
using Game.Puzzle.Board;
using Game.Shell;

namespace Content.Checks;

/// <summary>Settings that nobody would read, or that can't be read.</summary>
internal static class SettingsCheck
{
    private static readonly Dictionary<string, Type> Files = new()
    {
        ["settings/game_conf.json"] = typeof(GameConfiguration),
        ["settings/puzzle_conf.json"] = typeof(PuzzleConfiguration),
    };

    public static IEnumerable<ContentProblem> Run(IEnumerable<ContentItem> items)
    {
        foreach (ContentItem item in items)
        {
            if (!Files.TryGetValue(item.Name, out Type? type))
                continue;
            ContentProblem? problem = null;
            try
            {
                FileUtils.CheckJson(Encoding.UTF8.GetString(item.Bytes), type);
            }
            catch (JsonException error)
            {
                problem = new ContentProblem(item.Source, (int)(error.LineNumber ?? 0) + 1, error.Message);
            }
            if (problem != null)
                yield return problem.Value;
        }
    }

    /// <summary>Holds a setting of a table against the field that it fills.</summary>
    public static string? FindFault(in ConfigurationData setting)
    {
        string keyword = setting.keyword;
        var column = new[] { typeof(SystemConfiguration), typeof(ContentsConfiguration) }
            .Select(record => CsvReadHelper.GetFieldTypeList(record, [keyword])[0]).FirstOrDefault(column => column.Field != null);
        if (column.Field == null)
            return $"there is no setting '{keyword}'";
        if (ColumnNotes.FindFault(column.Field) is { } silence)
            return silence;
        if (ColumnNotes.IsUnread(column.Field))
            return $"{keyword}: nothing reads it";
        Type type = column.Field.FieldType.IsArray ? column.Field.FieldType.GetElementType()! : column.Field.FieldType;
        bool isSigned = column.Field.IsDefined(typeof(SignedAttribute), inherit: false);
        foreach (string value in setting.value ?? [])
        {
            if (CellCheck.FindFault(type, value, isSigned) is { } fault)
                return $"{keyword}: {fault}";
        }
        object? filled = column.mAction?.Invoke(string.Join(',', setting.value ?? []));
        return ContentRuleAttribute.Problems(column.Field, filled).Select(problem => $"{keyword}: {problem}").FirstOrDefault();
    }
}
