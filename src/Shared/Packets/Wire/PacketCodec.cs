using System.Buffers;
using MessagePack;

namespace Shared.Packets.Wire;

/// <summary>
/// Turns records into MessagePack and back: a map of all public fields by their names, those of the base class first.
/// Requests, replies and the offline save all take this form.
/// </summary>
public static class PacketCodec
{
    /// <summary>Deeper than any record is nested. Whatever goes on is no packet of ours.</summary>
    internal const int DEEPEST = 16;

    public static byte[] Write<T>(T record)
    {
        ArrayBufferWriter<byte> bytes = new();
        MessagePackWriter writer = new(bytes);
        Form.Of(record?.GetType() ?? typeof(T)).Write(ref writer, record);
        writer.Flush();
        return bytes.WrittenSpan.ToArray();
    }

    /// <summary>The record, or null without any bytes. Throws a <see cref="MessagePackSerializationException"/> when they are none.</summary>
    public static T? Read<T>(ReadOnlyMemory<byte> bytes) => (T?)Read(typeof(T), bytes);

    public static object? Read(Type type, ReadOnlyMemory<byte> bytes)
    {
        if (bytes.IsEmpty)
            return null;
        try
        {
            MessagePackReader reader = new(bytes);
            return Form.Of(type).Read(ref reader, depth: 0);
        }
        catch (Exception broken) when (broken is EndOfStreamException or OverflowException or FormatException or InvalidOperationException)
        {
            throw new MessagePackSerializationException($"This is no {type.Name}.", broken);
        }
    }
}
