using System.Buffers;
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Server.Store;

/// <summary>
/// The text of a section: a JSON record of its public fields, whose numbers are all whole. The library's own way prepares
/// so much for each class that nobody's first visit would be quick.
/// </summary>
internal static class SectionText
{
    private const BindingFlags FIELDS = BindingFlags.Public | BindingFlags.Instance;

    public static byte[] Write(object section)
    {
        ArrayBufferWriter<byte> text = new();
        using Utf8JsonWriter writer = new(text);
        Write(writer, section);
        writer.Flush();
        return text.WrittenSpan.ToArray();
    }

    public static object? Read(JsonElement text, Type type) => text.ValueKind switch
    {
        JsonValueKind.Null => null,
        JsonValueKind.True or JsonValueKind.False => text.GetBoolean(),
        JsonValueKind.String => text.GetString(),
        JsonValueKind.Number when Nullable.GetUnderlyingType(type) is { } number => Read(text, number),
        JsonValueKind.Number when type.IsEnum => Enum.ToObject(type, text.GetInt64()),
        JsonValueKind.Number => Convert.ChangeType(text.GetInt64(), type),
        JsonValueKind.Array => ReadList(text, type),
        _ => type.IsAssignableTo(typeof(IDictionary)) ? ReadDictionary(text, type) : ReadRecord(text, type),
    };

    private static void Write(Utf8JsonWriter writer, object? value)
    {
        switch (value)
        {
            case null: writer.WriteNullValue(); break;
            case string text: writer.WriteStringValue(text); break;
            case bool truth: writer.WriteBooleanValue(truth); break;
            case short or int or long or Enum: writer.WriteNumberValue(Convert.ToInt64(value)); break;
            case IConvertible: throw new NotSupportedException($"A section can't hold a {value.GetType().Name}.");
            case IDictionary entries:
                writer.WriteStartObject();
                foreach (DictionaryEntry entry in entries)
                    WriteMember(writer, Convert.ToString(entry.Key, CultureInfo.InvariantCulture)!, entry.Value);
                writer.WriteEndObject();
                break;
            case IEnumerable list:
                writer.WriteStartArray();
                foreach (object? one in list)
                    Write(writer, one);
                writer.WriteEndArray();
                break;
            default:
                if (Array.Exists(value.GetType().GetProperties(), property => property.CanWrite))
                    throw new NotSupportedException($"Only the fields of a {value.GetType().Name} would be stored.");
                writer.WriteStartObject();
                foreach (FieldInfo field in value.GetType().GetFields(FIELDS))
                    WriteMember(writer, field.Name, field.GetValue(value));
                writer.WriteEndObject();
                break;
        }
    }

    private static void WriteMember(Utf8JsonWriter writer, string name, object? value)
    {
        writer.WritePropertyName(name);
        Write(writer, value);
    }

    private static object ReadList(JsonElement text, Type type)
    {
        Type element = type.GetElementType() ?? type.GetGenericArguments()[0];
        var values = Array.CreateInstance(element, text.GetArrayLength());
        for (int i = 0; i < values.Length; i++)
            values.SetValue(Read(text[i], element), i);
        return type.IsArray ? values : Activator.CreateInstance(type, values)!;
    }

    private static IDictionary ReadDictionary(JsonElement text, Type type)
    {
        var entries = (IDictionary)Activator.CreateInstance(type)!;
        Type key = type.GetGenericArguments()[0];
        foreach (JsonProperty entry in text.EnumerateObject())
        {
            object name = key.IsEnum ? Enum.Parse(key, entry.Name) : Convert.ChangeType(entry.Name, key, CultureInfo.InvariantCulture);
            entries[name] = Read(entry.Value, type.GetGenericArguments()[1]);
        }
        return entries;
    }

    private static object ReadRecord(JsonElement text, Type type)
    {
        object record = Activator.CreateInstance(type)!;
        foreach (JsonProperty member in text.EnumerateObject())
        {
            // Fields come and go with the years.
            if (type.GetField(member.Name, FIELDS) is { } field)
                field.SetValue(record, Read(member.Value, field.FieldType));
        }
        return record;
    }
}
