/*
 * Writes an enum as text and reads it from text in any case or from a number; null travels as nil.
 */
using MessagePack;

namespace Shared.Packets.Wire;

/// <summary>A member by its name. Numbers are understood as well.</summary>
internal sealed class EnumForm(Type type) : Form
{
    public override void Write(ref MessagePackWriter writer, object? value) => writer.Write(value?.ToString());

    public override object? Read(ref MessagePackReader reader, int depth)
    {
        if (reader.TryReadNil())
            return null;
        // A number is taken even when no member has it, while an unknown name throws.
        if (reader.NextMessagePackType == MessagePackType.Integer)
            return Enum.ToObject(type, reader.ReadInt64());
        string? name = reader.ReadString();
        return Enum.TryParse(type, name, ignoreCase: true, out object? member)
            ? member
            : throw new MessagePackSerializationException($"'{name}' is no {type.Name}.");
    }
}
