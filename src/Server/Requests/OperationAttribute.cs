namespace Server.Requests;

/// <summary>
/// A request that the world answers. The method is static and takes a <see cref="Call"/> and, if it needs it, what the
/// request says; it gives the body of the reply, or nothing. A <see cref="Refusal"/> undoes all that it did.
/// </summary>
/// <param name="path">As the game sends it.</param>
public sealed class OperationAttribute(string path) : MarkAttribute
{
    public string Path { get; } = path;

    /// <summary>Whether two requests that say the same can only be one that was sent twice.</summary>
    public bool IsUnique { get; init; }

    /// <summary>Whether it comes without an envelope, from somebody who hasn't signed in.</summary>
    public bool IsBare { get; init; }
}
