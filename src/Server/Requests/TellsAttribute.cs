namespace Server.Requests;

/// <summary>
/// Marks a static method that fills its feature's part of a reply about everything, such as that of the login or the
/// lobby. It takes a <see cref="Call"/> and the reply.
/// </summary>
public sealed class TellsAttribute : MarkAttribute;

/// <summary>Lets all features fill a reply.</summary>
internal static class Everything<T> where T : PacketBody, new()
{
    private static readonly Action<Call, T>[] Tellers =
    [
        .. Marked.With<TellsAttribute>().Where(method => method.GetParameters()[1].ParameterType == typeof(T))
            .Select(method => method.CreateDelegate<Action<Call, T>>()),
    ];

    public static T Tell(Call call)
    {
        T reply = new();
        foreach (var tell in Tellers)
            tell(call, reply);
        return reply;
    }
}
