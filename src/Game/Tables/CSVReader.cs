using System.Text;

namespace Game.Tables;

/// <summary>Opens table files and turns them into rows.</summary>
public static partial class CSVReader
{
    static CSVReader() => CsvReadHelper.OtherReaders[typeof(Color)] = ReadColor;

    /// <summary>The rows of a file by their key; of two rows with one key the later stays. None without the file.</summary>
    public static Dictionary<int, T>? Read<T>(string file, bool bundle = true)
    {
        using TextReader? text = Open(file, bundle);
        return text == null ? null : CsvTable.ReadTable<T>(text, file, Log.Error);
    }

    /// <summary>The rows of a file in their order, none without the file.</summary>
    public static List<T> ReadList<T>(string file, bool bundle = true)
    {
        using TextReader? text = Open(file, bundle);
        return text == null ? [] : [.. CsvTable.ReadRows<T>(text, file, Log.Error).Select(it => it.row)];
    }

    /// <summary>The rows of a table that is packaged with the game. A row without a key ends it, further cells are passed over.</summary>
    public static Dictionary<int, T>? ReadFromResource<T>(string file)
    {
        using TextReader? text = OpenPackaged(file);
        return text == null ? null : (Dictionary<int, T>)CsvTable.ReadPackagedTable(typeof(T), text, file, Log.Error);
    }

    // A table that is missing is no error: a language may lack one, for example.
    internal static TextReader? Open(string file, bool bundle) =>
        bundle && !App.Current.Assets.Has(file) ? null : FileUtils.CreateStreamReader(file, Encoding.UTF8, bundle);

    internal static TextReader? OpenPackaged(string file) =>
        ResourcesManager.LoadResource<string>(file) is { } text ? new StringReader(text) : null;

    private static object? ReadColor(string text)
    {
        string[] cells = CsvReadHelper.Elements(text, '<', '>');
        if (cells.Length != 4 || !float.TryParse(cells[0], out _))
            return null;
        float[] parts = CsvReadHelper.Numbers(cells);
        return new Color(parts[0], parts[1], parts[2], parts[3]);
    }
}
