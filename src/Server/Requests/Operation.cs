/*
 * Finds the methods marked with OperationAttribute and makes each into an object that reads its
 * request's bytes and calls it. The table by path is built once: Make picks the body type from the
 * method's second parameter and closes Operation<T> over it by reflection. Bind then wraps the
 * method in one delegate shape, so Answer needs no reflection per request.
 */
using System.Reflection;

namespace Server.Requests;

/// <summary>A kind of request, with the method that answers it.</summary>
internal abstract class Operation(OperationAttribute rules)
{
    /// <summary>
    /// ToDictionary throws on a second method with the same path, so a duplicate fails the whole
    /// table instead of hiding an operation.
    /// </summary>
    private static readonly Dictionary<string, Operation> All =
        Marked.With<OperationAttribute>().Select(Make).ToDictionary(operation => operation.Path);

    public string Path => rules.Path;
    public bool IsUnique => rules.IsUnique;
    public bool IsBare => rules.IsBare;

    public static Operation? Find(string path) => All.GetValueOrDefault(path);

    /// <summary>Null when the bytes are no request of this kind.</summary>
    public abstract Request? Read(ReadOnlyMemory<byte> bytes);

    public abstract PacketBody? Answer(Call call, PacketBody asked);

    private static Operation Make(MethodInfo method)
    {
        Type asked = method.GetParameters() is [_, var body] ? body.ParameterType : typeof(PacketBody);
        return (Operation)Activator.CreateInstance(
            typeof(Operation<>).MakeGenericType(asked), method.GetCustomAttribute<OperationAttribute>(), method)!;
    }
}

internal sealed class Operation<T>(OperationAttribute rules, MethodInfo method) : Operation(rules) where T : PacketBody, new()
{
    private static readonly FieldInfo? BareVersion = typeof(T).GetField("version");

    private readonly Func<Call, T, PacketBody?> answer = Bind(method);

    public override Request? Read(ReadOnlyMemory<byte> bytes)
    {
        // A packet without a body gets a new T, so the method isn't handed null.
        if (!IsBare)
            return PacketCodec.Read<RQPacket<T>>(bytes) is { } packet ? new Request(this, packet, packet.body ?? new T()) : null;
        // A bare body carries its own version, which is copied into a new envelope because
        // Gates.Admit checks the version there.
        return PacketCodec.Read<T>(bytes) is { } bare
            ? new Request(this, new PacketBase { version = (string?)BareVersion?.GetValue(bare) ?? "" }, bare)
            : null;
    }

    public override PacketBody? Answer(Call call, PacketBody asked) => answer(call, (T)asked);

    private static Func<Call, T, PacketBody?> Bind(MethodInfo method)
    {
        // Four shapes are accepted: with or without a request body, returning a reply body or
        // void. Void becomes null, which Gates sends as code 0 with a null body.
        bool listens = method.GetParameters().Length > 1;
        if (method.ReturnType != typeof(void))
        {
            if (listens)
                return method.CreateDelegate<Func<Call, T, PacketBody?>>();
            var tell = method.CreateDelegate<Func<Call, PacketBody?>>();
            return (call, _) => tell(call);
        }
        Action<Call, T> act = listens ? method.CreateDelegate<Action<Call, T>>() : Ignoring(method.CreateDelegate<Action<Call>>());
        return (call, asked) =>
        {
            act(call, asked);
            return null;
        };
    }

    private static Action<Call, T> Ignoring(Action<Call> act) => (call, _) => act(call);
}
