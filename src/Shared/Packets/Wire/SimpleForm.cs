/*
 * Handles values that have no parts, each type with a pair of delegates that TryMake picks. Whole
 * numbers of all sizes share one path: they are widened to long, written by WriteWhole, and
 * narrowed again after reading. Null is dealt with in Write and Read, so the write delegates don't
 * meet it.
 */
using MessagePack;

namespace Shared.Packets.Wire;

/// <summary>
/// Own delegate types, because Func and Action can't pass the writer or reader by reference.
/// </summary>
internal delegate void WriteValue(ref MessagePackWriter writer, object value);

internal delegate object? ReadValue(ref MessagePackReader reader);

/// <summary>Numbers, truths, texts and bytes.</summary>
internal sealed class SimpleForm(WriteValue write, ReadValue read) : Form
{
    /// <summary>
    /// Null tells Form.Make to try the next kind. Form.Make has to sort out enums before this, as
    /// they report the type code of their numbers, and arrays after it, or byte[] would become a
    /// list. The casts unbox to the exact type, since a boxed short can't be cast straight to long.
    /// The checked ones throw on overflow, so 40000 for a short fails, and PacketCodec.Read reports
    /// that as a broken packet.
    /// </summary>
    public static SimpleForm? TryMake(Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.Int16 => Whole(value => (short)value, number => checked((short)number)),
        TypeCode.Int32 => Whole(value => (int)value, number => checked((int)number)),
        TypeCode.Int64 => Whole(value => (long)value, number => number),
        TypeCode.UInt64 => Whole(value => checked((long)(ulong)value), number => checked((ulong)number)),
        TypeCode.Byte => Whole(value => (byte)value, number => checked((byte)number)),
        TypeCode.Boolean => new SimpleForm(
            static (ref MessagePackWriter writer, object value) => writer.Write((bool)value),
            static (ref MessagePackReader reader) => reader.ReadBoolean()),
        TypeCode.Single => new SimpleForm(
            static (ref MessagePackWriter writer, object value) => writer.Write((float)value),
            static (ref MessagePackReader reader) => reader.ReadSingle()),
        TypeCode.Double => new SimpleForm(
            static (ref MessagePackWriter writer, object value) => writer.Write((double)value),
            static (ref MessagePackReader reader) => reader.ReadDouble()),
        TypeCode.String => new SimpleForm(
            static (ref MessagePackWriter writer, object value) => writer.Write((string)value),
            static (ref MessagePackReader reader) => reader.ReadString()),
        _ when type == typeof(byte[]) => new SimpleForm(
            static (ref MessagePackWriter writer, object value) => writer.Write((byte[])value),
            static (ref MessagePackReader reader) => reader.ReadBytes() is { } bytes ? System.Buffers.BuffersExtensions.ToArray(bytes) : null),
        _ => null,
    };

    /// <summary>The shortest form with a sign that holds the number. The library's own choice is unsigned above zero.</summary>
    public static void WriteWhole(ref MessagePackWriter writer, long number)
    {
        // Each range lies within the later ones, so the order picks the shortest. 100 takes one
        // byte, -100 two as Int8, 200 three as Int16 because Int8 ends at 127, and 40000 five as
        // Int32.
        switch (number)
        {
            case >= -32 and <= sbyte.MaxValue: writer.Write(number); break;
            case >= sbyte.MinValue and < 0: writer.WriteInt8((sbyte)number); break;
            case >= short.MinValue and <= short.MaxValue: writer.WriteInt16((short)number); break;
            case >= int.MinValue and <= int.MaxValue: writer.WriteInt32((int)number); break;
            default: writer.WriteInt64(number); break;
        }
    }

    public override void Write(ref MessagePackWriter writer, object? value)
    {
        if (value == null)
            writer.WriteNil();
        else
            write(ref writer, value);
    }

    public override object? Read(ref MessagePackReader reader, int depth) => reader.TryReadNil() ? null : read(ref reader);

    /// <summary>
    /// The two functions differ only in the type they unbox and box; FieldInfo.SetValue needs the
    /// narrowed type, as it won't put a long into a short field.
    /// </summary>
    private static SimpleForm Whole(Func<object, long> widen, Func<long, object> narrow) => new(
        (ref MessagePackWriter writer, object value) => WriteWhole(ref writer, widen(value)),
        (ref MessagePackReader reader) => narrow(reader.ReadInt64()));
}
