using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using MessagePack;

namespace Shared.Packets.Wire;

/// <summary>How values of one type are written and read.</summary>
internal abstract class Form
{
    private static readonly ConcurrentDictionary<Type, Form> Known = [];

    public static Form Of(Type type) => Known.TryGetValue(type, out Form? form) ? form : Known.GetOrAdd(type, Make(type));

    public abstract void Write(ref MessagePackWriter writer, object? value);

    /// <summary>Null stands for a value that isn't there.</summary>
    public abstract object? Read(ref MessagePackReader reader, int depth);

    /// <summary>A list can't have more entries than there are bytes left; whoever claims so only wants our memory.</summary>
    protected static int CheckLength(in MessagePackReader reader, int length, int depth) =>
        depth < PacketCodec.DEEPEST && length <= reader.Sequence.Length - reader.Consumed
            ? length
            : throw new MessagePackSerializationException("The packet claims more than it holds.");

    private static Form Make(Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } underlying)
            return Of(underlying);
        if (type.IsEnum)
            return new EnumForm(type);
        if (SimpleForm.TryMake(type) is { } simple)
            return simple;
        if (type.IsArray)
            return new ListForm(type, type.GetElementType()!);
        if (type.IsAssignableTo(typeof(IDictionary)))
            return new DictionaryForm(type);
        if (type.IsAssignableTo(typeof(IList)))
            return new ListForm(type, type.GetGenericArguments()[0]);
        return type.GetCustomAttribute<VariantsAttribute>(inherit: false) is { } variants
            ? new VariantForm(variants.Types)
            : new RecordForm(type);
    }
}
