/*
 * Writes and reads dictionaries, leaving keys and values to the forms of the two type arguments.
 * The type of the key alone settles the layout, so both ends must agree on it: text keys with a =
 * 1 give a map of one entry, number keys with 5 = 1 give the list [[5, 1]].
 */
using System.Collections;
using MessagePack;

namespace Shared.Packets.Wire;

/// <summary>A map when the keys are texts; else a list of pairs.</summary>
internal sealed class DictionaryForm(Type type) : Form
{
    private const int PAIR = 2;

    /// <summary>
    /// Looked up at first use, since a value's type may lead back to this dictionary while its form
    /// is still being made.
    /// </summary>
    private readonly Lazy<Form> keys = new(() => Of(type.GetGenericArguments()[0]));
    private readonly Lazy<Form> values = new(() => Of(type.GetGenericArguments()[1]));
    private readonly bool isMap = type.GetGenericArguments()[0] == typeof(string);

    public override void Write(ref MessagePackWriter writer, object? value)
    {
        if (value is not IDictionary entries)
        {
            writer.WriteNil();
            return;
        }
        if (isMap)
            writer.WriteMapHeader(entries.Count);
        else
            writer.WriteArrayHeader(entries.Count);
        foreach (DictionaryEntry entry in entries)
        {
            if (!isMap)
                writer.WriteArrayHeader(PAIR);
            keys.Value.Write(ref writer, entry.Key);
            values.Value.Write(ref writer, entry.Value);
        }
    }

    public override object? Read(ref MessagePackReader reader, int depth)
    {
        if (reader.TryReadNil())
            return null;
        int length = CheckLength(reader, isMap ? reader.ReadMapHeader() : reader.ReadArrayHeader(), depth);
        var entries = (IDictionary)Activator.CreateInstance(type)!;
        for (int i = 0; i < length; i++)
        {
            if (!isMap && reader.ReadArrayHeader() != PAIR)
                throw new MessagePackSerializationException("An entry needs a key and a value.");
            object key = keys.Value.Read(ref reader, depth + 1) ?? throw new MessagePackSerializationException("An entry has no key.");
            // Setting by key lets the last of two equal keys win, where Add would throw.
            entries[key] = values.Value.Read(ref reader, depth + 1);
        }
        return entries;
    }
}
