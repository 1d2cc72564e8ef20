using System.Collections;

namespace Shared.Tables;

/// <summary>
/// Turns the text of a table into rows. The first line names the fields of the row, in any order and letter case; the
/// first column is the row's key. What can't be read is told and passed over.
/// </summary>
public static class CsvTable
{
    /// <summary>The rows by their key; of two rows with one key the later stays.</summary>
    /// <param name="file">For messages.</param>
    public static Dictionary<int, T> ReadTable<T>(TextReader text, string file, Action<string> complain) =>
        (Dictionary<int, T>)ReadTable(typeof(T), text, file, complain);

    /// <inheritdoc cref="ReadTable{T}" />
    public static IDictionary ReadTable(Type type, TextReader text, string file, Action<string> complain)
    {
        IDictionary table = MakeTable(type);
        foreach (var (key, row) in ReadRows(type, text, file, complain, mayBeLonger: false))
            table[key] = row;
        return table;
    }

    /// <summary>The rows of a table that came with the game. A row without a key ends it, further cells are passed over.</summary>
    public static IDictionary ReadPackagedTable(Type type, TextReader text, string file, Action<string> complain)
    {
        IDictionary table = MakeTable(type);
        foreach (var (key, row) in ReadRows(type, text, file, complain, mayBeLonger: true))
        {
            if (key == 0)
            {
                complain($"Invalid TableIndex(0)!!! : {file}");
                break;
            }
            table[key] = row;
        }
        return table;
    }

    /// <summary>The rows with their keys, in their order.</summary>
    public static IEnumerable<(int key, T row)> ReadRows<T>(TextReader text, string file, Action<string> complain) =>
        ReadRows(typeof(T), text, file, complain, mayBeLonger: false).Select(it => (it.key, (T)it.row));

    // Here and above one method serves all types: each of them would else have to be compiled when the game starts.
    private static IEnumerable<(int key, object row)> ReadRows(
        Type type, TextReader text, string file, Action<string> complain, bool mayBeLonger)
    {
        if (text.ReadLine() is not { } header)
            yield break;
        var columns = CsvReadHelper.GetFieldTypeList(type, CsvReadHelper.GetColumn(header));
        if (columns[0].Field == null)
        {
            complain($"{file}(1): table skipped. The first column names no key.");
            yield break;
        }
        foreach (FieldTypeActionData column in columns)
            CheckColumn(column, complain);
        for (int line = 2; text.ReadLine() is { } content; line++)
        {
            List<string> cells = CsvReadHelper.GetColumn(content);
            if (cells.Count < columns.Count || (cells.Count > columns.Count && !mayBeLonger))
            {
                if (content != "")
                    complain($"{file}({line}): row skipped. It has {cells.Count} cells for {columns.Count} columns.");
                continue;
            }
            int key;
            object row;
            try
            {
                (key, row) = ReadRow(type, columns, cells, $"{file}({line})", complain);
            }
            catch (FormatException cause)
            {
                complain($"{file}({line}): row skipped. {cause.Message}");
                continue;
            }
            yield return (key, row);
        }
    }

    private static IDictionary MakeTable(Type type) =>
        (IDictionary)Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(typeof(int), type))!;

    internal static void CheckColumn(FieldTypeActionData column, Action<string> complain)
    {
        if (column is { Field: { } field, mAction: null })
            complain($"정의되지 않은 타입입니다. 타입:{field.FieldType.FullName} ({field.DeclaringType?.Name}.{field.Name})");
    }

    private static (int key, object row) ReadRow(
        Type type, List<FieldTypeActionData> columns, List<string> cells, string place, Action<string> complain)
    {
        object row = Activator.CreateInstance(type)!;
        int key = 0;
        for (int i = 0; i < columns.Count; i++)
        {
            object? value = columns[i].Fill(row, CsvReadHelper.Clean(cells[i]));
            if (value == null && cells[i] != "" && columns[i].mType is { IsEnum: true } kind)
                complain($"{place}: {columns[i].mFieldName}: '{cells[i]}' is no {kind.Name}.");
            if (i == 0)
                int.TryParse(value?.ToString(), out key);
        }
        if (row is IFaulty { Fault: { } fault })
            throw new FormatException(fault);
        return (key, row);
    }
}
