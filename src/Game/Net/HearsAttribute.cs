namespace Game.Net;

/// <summary>
/// Marks a static method that takes its feature's part of a reply about everything: that of the login, of the lobby, or of the
/// player's details. The server's features fill these replies in the same way.
/// </summary>
public sealed class HearsAttribute : MarkAttribute;

/// <summary>Lets all features hear a reply.</summary>
internal static class Everybody<T> where T : PacketBody
{
    private static readonly Action<T>[] Hearers =
    [
        .. Marked.With<HearsAttribute>().Where(method => method.GetParameters()[0].ParameterType == typeof(T))
            .Select(method => method.CreateDelegate<Action<T>>()),
    ];

    public static void Hear(T reply) => Array.ForEach(Hearers, hear => hear(reply));
}
