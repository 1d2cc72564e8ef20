using Game.Locale;

namespace Content.Checks;

/// <summary>Reads every table as the game does and holds each cell against the rules of its field.</summary>
internal static class TableCheck
{
    public static IEnumerable<ContentProblem> Run(IReadOnlyCollection<ContentItem> items)
    {
        var files = TableFiles.BuiltIn.Select(file => (file, true)).Concat(TableFiles.Bundle.Select(file => (file, false)));
        foreach (var (file, isBuiltIn) in files)
        {
            IEnumerable<string> names = file.Name.Contains("{0}")
                ? LocailManager.Codes.Select(language => string.Format(file.Name, language))
                : [file.Name];
            TableText[] tables = [.. names.Select(name => Find(items, name, isBuiltIn)).OfType<ContentItem>().Select(item => new TableText(item))];
            foreach (ContentProblem problem in tables.SelectMany(table => Check(table, file.Row)).Concat(LanguageCheck.Compare(tables)))
                yield return problem;
        }
    }

    public static IEnumerable<ContentProblem> Check(TableText table, Type rowType)
    {
        var columns = CsvReadHelper.GetFieldTypeList(rowType, table.Header);
        var problems = CheckHeader(table, rowType, columns).ToList();
        // Filtered words are numbered loosely, and most of the server's tables are lists.
        var keys = columns.Index().Where(column => column.Item.Field is { } field && rowType != typeof(FilterTable)
            && (field.Name == "index" || field.IsDefined(typeof(KeyAttribute), inherit: false)))
            .ToDictionary(column => column.Index, _ => new HashSet<string>(StringComparer.OrdinalIgnoreCase));
        foreach (var (line, cells) in table.Rows)
        {
            if (cells.Count != columns.Count)
                problems.Add(table.Wrong(line, $"there are {cells.Count} cells for {columns.Count} columns"));
            else
                problems.AddRange(CheckRow(rowType, columns, cells).Select(problem => table.Wrong(line, problem)));
            problems.AddRange(keys.Where(key => key.Key < cells.Count && !key.Value.Add(cells[key.Key]))
                .Select(key => table.Wrong(line, $"another row has the key {cells[key.Key]}")));
        }
        return problems;
    }

    private static ContentItem? Find(IEnumerable<ContentItem> items, string name, bool isBuiltIn) =>
        items.FirstOrDefault(item => item.Bundle == ContentFiles.BUILT_IN == isBuiltIn
            && $"/{item.Name}".EndsWith($"/tables/{name}", StringComparison.OrdinalIgnoreCase));

    private static IEnumerable<ContentProblem> CheckHeader(TableText table, Type rowType, List<FieldTypeActionData> columns)
    {
        foreach (var (column, name) in columns.Zip(table.Header))
        {
            if (column.Field == null)
                yield return table.Wrong(1, $"{rowType.Name} has no column '{name.Trim()}'");
            else if (ColumnNotes.FindFault(column.Field) is { } fault)
                yield return table.Wrong(1, fault);
        }
        // What the build makes leaves out what stays at its default.
        if (Path.GetExtension(table.Item.Source) != ".csv")
            yield break;
        foreach (var field in rowType.GetFields().Where(field => !field.IsStatic && !field.IsDefined(typeof(SparseAttribute), inherit: false)))
        {
            if (!columns.Exists(column => column.mFieldName == field.Name))
                yield return table.Wrong(1, $"the column '{field.Name}' is missing");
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
                if (CellCheck.FindFault(column.Field.FieldType, text, column.Field.IsDefined(typeof(SignedAttribute), inherit: false)) is { } fault)
                    problems.Add($"{column.Field.Name}: {fault}");
                else
                    problems.AddRange(ContentRuleAttribute.Problems(column.Field, value).Select(problem => $"{column.Field.Name}: {problem}"));
            }
            catch (FormatException error)
            {
                problems.Add($"{column.Field.Name}: {error.Message}");
            }
        }
        problems.AddRange(RowCheck.FindFaults(row));
        return problems;
    }
}
