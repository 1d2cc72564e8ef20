using System.Text;

namespace Game.Tables;

/// <summary>
/// Turns table files into rows. The first line names the fields of the row, in any order and letter case; the first
/// column is the row's key.
/// </summary>
public static partial class CSVReader
{
    /// <summary>The rows of a file by their key; of two rows with one key the later stays. None without the file.</summary>
    public static Dictionary<int, T>? Read<T>(string file, bool bundle = true)
    {
        using TextReader? text = Open(file, bundle);
        return text == null ? null : ReadTable<T>(text, file);
    }

    /// <summary>The rows of a file in their order, none without the file.</summary>
    public static List<T> ReadList<T>(string file, bool bundle = true)
    {
        using TextReader? text = Open(file, bundle);
        return text == null ? [] : [.. ReadRows<T>(text, file).Select(it => it.row)];
    }

    /// <summary>The rows of a table that is packaged with the game. A row without a key ends it, further cells are passed over.</summary>
    public static Dictionary<int, T>? ReadFromResource<T>(string file)
    {
        using TextReader? text = OpenPackaged(file);
        if (text == null)
            return null;
        Dictionary<int, T> table = [];
        foreach (var (key, row) in ReadRows<T>(text, file, mayBeLonger: true))
        {
            if (key == 0)
            {
                Log.Warn($"Invalid TableIndex(0)!!! : {file}");
                break;
            }
            table[key] = row;
        }
        return table;
    }

    // A table that is missing is no error: a language may lack one, for example.
    private static TextReader? Open(string file, bool bundle) =>
        bundle && !App.Current.Assets.Has(file) ? null : FileUtils.CreateStreamReader(file, Encoding.UTF8, bundle);

    private static TextReader? OpenPackaged(string file) =>
        ResourcesManager.LoadResource<string>(file) is { } text ? new StringReader(text) : null;

    /// <summary>The rows of an open text; the name of its file is for messages.</summary>
    public static Dictionary<int, T> ReadTable<T>(TextReader text, string file)
    {
        Dictionary<int, T> table = [];
        foreach (var (key, row) in ReadRows<T>(text, file))
            table[key] = row;
        return table;
    }

    private static IEnumerable<(int key, T row)> ReadRows<T>(TextReader text, string file, bool mayBeLonger = false)
    {
        if (text.ReadLine() is not { } header)
            yield break;
        var columns = CsvReadHelper.GetFieldTypeList(typeof(T), CsvReadHelper.GetColumn(header));
        for (int line = 2; text.ReadLine() is { } content; line++)
        {
            List<string> cells = CsvReadHelper.GetColumn(content);
            if (cells.Count < columns.Count || (cells.Count > columns.Count && !mayBeLonger))
            {
                if (content != "")
                    Log.Error($"{file}({line}): row skipped. It has {cells.Count} cells for {columns.Count} columns.");
                continue;
            }
            int key;
            T row;
            try
            {
                (key, row) = ReadRow<T>(columns, cells, file, line);
            }
            catch (FormatException cause)
            {
                Log.Error($"{file}({line}): row skipped. {cause.Message}");
                continue;
            }
            yield return (key, row);
        }
    }

    private static (int key, T row) ReadRow<T>(List<FieldTypeActionData> columns, List<string> cells, string file, int line)
    {
        object row = Activator.CreateInstance<T>()!;
        int key = 0;
        for (int i = 0; i < columns.Count; i++)
        {
            object? value = columns[i].Fill(row, CsvReadHelper.Clean(cells[i]));
            if (value == null && cells[i] != "" && columns[i].mType is { IsEnum: true } type)
                Log.Warn($"{file}({line}): {columns[i].mFieldName}: '{cells[i]}' is no {type.Name}.");
            if (i == 0)
                int.TryParse(value?.ToString(), out key);
        }
        return (key, (T)row);
    }
}
