using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Reflection;

namespace Shared.Tables;

/// <summary>How lines become cells, and cells become the values of fields.</summary>
public static class CsvReadHelper
{
    private const char QUOTE = '"';

    /// <summary>After it the rest of the line is one cell, in lines that hold a quote.</summary>
    private const char REST_OF_LINE = '|';

    /// <summary>How types are read that only one side knows, such as colours.</summary>
    public static ConcurrentDictionary<Type, Func<string, object?>> OtherReaders { get; } = [];

    /// <summary>
    /// Splits a line. A cell that holds commas stands in quotes; doubled quotes are no escape, so the first quote
    /// after the opening one ends the quoted part.
    /// </summary>
    public static List<string> GetColumn(string line)
    {
        if (!line.Contains(QUOTE))
            return [.. line.Split(',')];
        List<string> cells = [];
        int start = 0;
        int opening = -1;
        bool quoted = false;
        for (int i = 0; i < line.Length; i++)
        {
            if (line[i] == QUOTE)
            {
                quoted = opening < 0;
                if (quoted)
                    opening = i;
            }
            else if (line[i] == REST_OF_LINE)
            {
                start = i + 1;
                break;
            }
            else if (line[i] == ',' && !quoted)
            {
                cells.Add(line[Math.Max(start, opening)..i]);
                start = i + 1;
                opening = -1;
            }
        }
        cells.Add(line[start..]);
        return cells;
    }

    /// <summary>What each column of a header fills in a row. Columns that name no field are passed over.</summary>
    public static List<FieldTypeActionData> GetFieldTypeList(Type row, List<string> header)
    {
        FieldInfo[] fields = row.GetFields(BindingFlags.Public | BindingFlags.Instance);
        return [.. header.Select(cell => PlanFor(fields, cell.Trim()))];
    }

    /// <summary>Finds the reader for a kind of field; it gives nothing when the field is to keep its value.</summary>
    public static bool AddTypeAction(Type type, [NotNullWhen(true)] out Func<string, object?>? action)
    {
        action = type switch
        {
            { IsArray: true } => ArrayReader(type.GetElementType()!),
            { IsEnum: true } => EnumReader(type),
            _ when type == typeof(string) => text => text,
            _ when type == typeof(bool) => text => bool.TryParse(text, out bool on) && on,
            _ when type == typeof(int) => text => Number<int>(text, NumberStyles.Integer),
            _ when type == typeof(long) => text => Number<long>(text, NumberStyles.Integer),
            _ when type == typeof(short) => text => Number<short>(text, NumberStyles.Integer),
            _ when type == typeof(ushort) => text => Number<ushort>(text, NumberStyles.Integer),
            _ when type == typeof(byte) => text => Number<byte>(text, NumberStyles.Integer),
            _ when type == typeof(float) => text => Number<float>(text, NumberStyles.Float),
            _ when type == typeof(double) => text => Number<double>(text, NumberStyles.Float),
            _ when Dimensions(type) > 0 => text => ReadVector(type, text),
            _ => OtherReaders.GetValueOrDefault(type),
        };
        return action != null;
    }

    /// <summary>Takes off the quotes around a cell and turns its escapes into what they stand for.</summary>
    public static string Clean(string cell)
    {
        string text = cell.Trim(QUOTE);
        return text.Contains('\\') ? text.Replace("\\n", "\n").Replace("\\", "") : text;
    }

    private static FieldTypeActionData PlanFor(FieldInfo[] fields, string name)
    {
        FieldInfo? field = Array.Find(fields, it => it.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (field == null)
            return default;
        AddTypeAction(field.FieldType, out var action);
        return new FieldTypeActionData(field, action);
    }

    private static T Number<T>(string text, NumberStyles style) where T : struct, INumber<T> =>
        T.TryParse(text, style, CultureInfo.InvariantCulture, out T number) ? number : T.Zero;

    private static Func<string, object?> EnumReader(Type type)
    {
        var members = Enum.GetNames(type).ToDictionary(name => name, name => Enum.Parse(type, name));
        return text => members.GetValueOrDefault(text.Trim());
    }

    private static Func<string, object?>? ArrayReader(Type element)
    {
        if (Dimensions(element) > 0)
            return text => ReadVectors(element, text);
        return AddTypeAction(element, out var read) ? text => ReadArray(element, read, text) : null;
    }

    private static Array? ReadArray(Type element, Func<string, object?> read, string text)
    {
        string[] cells = Elements(text, '{', '}');
        if (cells.Length == 0)
            return null;
        var list = Array.CreateInstance(element, cells.Length);
        for (int i = 0; i < cells.Length; i++)
        {
            // An unknown name leaves the element at 0.
            if (read(cells[i]) is { } value)
                list.SetValue(value, i);
        }
        return list;
    }

    private static Array ReadVectors(Type vector, string text)
    {
        float[] numbers = Numbers(Elements(text.Replace("(", "").Replace(")", ""), '{', '}'));
        int size = Dimensions(vector);
        if (numbers.Length % size != 0 && numbers.Length > size)
            throw new FormatException($"{numbers.Length} numbers don't make vectors of {size}.");
        var list = Array.CreateInstance(vector, numbers.Length / size);
        for (int i = 0; i < list.Length; i++)
            list.SetValue(MakeVector(vector, numbers.AsSpan(i * size, size)), i);
        return list;
    }

    private static object? ReadVector(Type vector, string text)
    {
        float[] numbers = Numbers(Elements(text, '(', ')'));
        if (numbers.Length is < 2 or > 4)
            return null;
        Array.Resize(ref numbers, 4);
        return MakeVector(vector, numbers);
    }


    /// <summary>The parts of a value between its brackets.</summary>
    public static string[] Elements(string text, char open, char close)
    {
        if (text.StartsWith(open))
            text = text[1..];
        if (text.EndsWith(close))
            text = text[..^1];
        return text == "" ? [] : text.Split(',');
    }

    public static float[] Numbers(string[] cells) =>
        Array.ConvertAll(cells, cell => Number<float>(cell, NumberStyles.Float));

    private static int Dimensions(Type type) =>
        type == typeof(Vector2) ? 2 : type == typeof(Vector3) ? 3 : type == typeof(Vector4) ? 4 : 0;

    private static object MakeVector(Type vector, ReadOnlySpan<float> numbers) => Dimensions(vector) switch
    {
        2 => new Vector2(numbers),
        3 => new Vector3(numbers),
        _ => new Vector4(numbers),
    };
}
