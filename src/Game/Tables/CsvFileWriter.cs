using System.Collections;
using System.Reflection;
using System.Text;

namespace Game.Tables;

/// <summary>Writes rows of cells, or the numbers and lists of whole records, as lines of a table.</summary>
public sealed class CsvFileWriter : StreamWriter
{
    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    public CsvFileWriter(string path) : base(path, append: false, Utf8) => NewLine = "\n";

    public CsvFileWriter(Stream stream) : base(stream, Utf8) => NewLine = "\n";

    public void WriteRow(CsvRow row)
    {
        row.LineText = string.Join(',', row.Select(Quote));
        WriteLine(row.LineText);
    }

    /// <summary>A record as a line of field names and a line of values. Texts and nested records are left out.</summary>
    public void Write<T>(T obj, bool onlyField = false, bool onlyValue = false) where T : notnull
    {
        FieldInfo[] columns = Columns(obj.GetType());
        if (!onlyValue)
            WriteRow([.. columns.Select(field => field.Name)]);
        if (!onlyField)
            WriteRow([.. columns.Select(field => Text(field.GetValue(obj)))]);
    }

    public void Write<T>(List<T> records) where T : notnull => WriteAll(records);

    public void Write<T>(Dictionary<int, T> records) where T : notnull => WriteAll(records.Values);

    private void WriteAll<T>(IEnumerable<T> records) where T : notnull
    {
        bool isFirst = true;
        foreach (T record in records)
        {
            Write(record, onlyField: false, onlyValue: !isFirst);
            isFirst = false;
        }
    }

    // Those of the base class come first, then all in the order of the code.
    private static FieldInfo[] Columns(Type type) =>
    [
        .. type.GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(field => field.FieldType.IsValueType || IsList(field.FieldType))
            .OrderBy(field => Depth(field.DeclaringType)).ThenBy(field => field.MetadataToken),
    ];

    private static bool IsList(Type type) => type != typeof(string) && type.IsAssignableTo(typeof(IList));

    private static int Depth(Type? type) => type == null ? 0 : 1 + Depth(type.BaseType);

    private static string Text(object? value) =>
        value is IList list ? $"{{{string.Join(',', list.Cast<object>())}}}" : $"{value}";

    private static string Quote(string cell) =>
        cell.Contains('"') || cell.Contains(',') ? $"\"{cell.Replace("\"", "\"\"")}\"" : cell;
}
