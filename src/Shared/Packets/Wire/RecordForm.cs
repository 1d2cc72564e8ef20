/*
 * Maps a class or struct to its public instance fields through reflection, done once in the
 * constructor and kept for every later call. Writing goes through the fields in a fixed order,
 * while reading finds each by its key, so the order of incoming keys doesn't matter. VariantForm
 * shares WriteFields to put a member of its own before them.
 */
using System.Reflection;
using System.Text;
using MessagePack;

namespace Shared.Packets.Wire;

/// <summary>A map of the record's fields by name. Unknown keys are passed over; what is missing or nil keeps its first value.</summary>
internal sealed class RecordForm : Form
{
    private readonly Type type;
    private readonly (FieldInfo Field, byte[] Key, Lazy<Form> Form)[] fields;
    private readonly Dictionary<string, int> places;

    public RecordForm(Type type)
    {
        this.type = type;
        // Depth counts the steps up to object, so fields of a base class sort before those of its
        // heirs. The metadata token then keeps the order of declaration, which GetFields doesn't
        // promise.
        fields =
        [
            .. type.GetFields(BindingFlags.Public | BindingFlags.Instance)
                .OrderBy(field => Depth(field.DeclaringType)).ThenBy(field => field.MetadataToken)
                .Select(field => (field, Encoding.UTF8.GetBytes(field.Name), new Lazy<Form>(() => Of(field.FieldType)))),
        ];
        // Names must differ across the class and its bases, or ToDictionary throws.
        places = fields.Select((it, place) => (it.Field.Name, place)).ToDictionary();
    }

    public int Length => fields.Length;

    public override void Write(ref MessagePackWriter writer, object? value)
    {
        if (value == null)
        {
            writer.WriteNil();
            return;
        }
        // What a field holds may know more than the field's own type does.
        if (value.GetType() is var actual && actual != type)
        {
            Of(actual).Write(ref writer, value);
            return;
        }
        writer.WriteMapHeader(Length);
        WriteFields(ref writer, value);
    }

    /// <summary>
    /// Writes no header: the caller must have announced Length entries, plus any that it adds
    /// itself.
    /// </summary>
    public void WriteFields(ref MessagePackWriter writer, object value)
    {
        foreach (var (field, key, form) in fields)
        {
            writer.WriteString(key);
            form.Value.Write(ref writer, field.GetValue(value));
        }
    }

    public override object? Read(ref MessagePackReader reader, int depth)
    {
        if (reader.TryReadNil())
            return null;
        int length = CheckLength(reader, reader.ReadMapHeader(), depth);
        // Kept as an object so that a struct stays in one box, which SetValue can change.
        object record = Activator.CreateInstance(type)!;
        for (int i = 0; i < length; i++)
        {
            if (reader.ReadString() is not { } key || !places.TryGetValue(key, out int place))
                reader.Skip();
            else if (fields[place].Form.Value.Read(ref reader, depth + 1) is { } value)
                fields[place].Field.SetValue(record, value);
        }
        return record;
    }

    private static int Depth(Type? declaring) => declaring == null ? 0 : 1 + Depth(declaring.BaseType);
}
