namespace Shared.Packets;

/// <summary>What a request or its reply says. On its own it says nothing.</summary>
public class PacketBody
{
    /// <summary>The values that the request's signature covers, joined by dots; null when it needs none.</summary>
    public virtual string? SignedText(long userKey) => null;
}
