/*
 * Arrays and lists go out as one MessagePack array, with each entry passed to the form of the
 * element type. Reading makes the container first: an array gets its full length at once and is
 * filled by index, a list starts empty and grows.
 */
using System.Collections;
using MessagePack;

namespace Shared.Packets.Wire;

/// <summary>Arrays and lists.</summary>
internal sealed class ListForm(Type type, Type element) : Form
{
    private readonly Lazy<Form> elements = new(() => Of(element));

    public override void Write(ref MessagePackWriter writer, object? value)
    {
        if (value is not IList list)
        {
            writer.WriteNil();
            return;
        }
        writer.WriteArrayHeader(list.Count);
        foreach (object? one in list)
            elements.Value.Write(ref writer, one);
    }

    public override object? Read(ref MessagePackReader reader, int depth)
    {
        if (reader.TryReadNil())
            return null;
        int length = CheckLength(reader, reader.ReadArrayHeader(), depth);
        IList list = type.IsArray ? Array.CreateInstance(element, length) : (IList)Activator.CreateInstance(type)!;
        for (int i = 0; i < length; i++)
        {
            object? one = elements.Value.Read(ref reader, depth + 1);
            // An array turns null into the element's default by itself, but a list of numbers
            // would throw on it, so nil becomes 0 here first.
            if (list.IsFixedSize)
                list[i] = one;
            else
                list.Add(one ?? (element.IsValueType ? Activator.CreateInstance(element) : null));
        }
        return list;
    }
}
