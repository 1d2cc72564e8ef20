using MessagePack;

namespace Game.Net;

/// <summary>Requests and replies as bytes.</summary>
internal static class WebExtensions
{
    /// <summary>Signs the request in the name of the present player and session.</summary>
    public static byte[] ToSerialize(this RQPacket<PacketBody> packet)
    {
        UserManager user = UserManager.Instance;
        packet.userKey = user.GetUserKey();
        packet.sessionId = user.GetSessionId();
        packet.sig = user.IsHaveUserkey() && packet.body?.SignedText(packet.userKey) is { } signed
            ? Signature.Of(signed, Signature.Key)
            : "";
        return PacketCodec.Write(packet);
    }

    /// <summary>What came from an address, or null when nothing came or nobody can read it.</summary>
    public static T? ToRecord<T>(this byte[]? data, string url) where T : class
    {
        try
        {
            return PacketCodec.Read<T>(data);
        }
        catch (MessagePackSerializationException broken)
        {
            Log.Error($"What came from {url} can't be read: {broken.Message}");
            return null;
        }
    }

    /// <summary>Tells the caller how his request ended.</summary>
    public static void Answer<T>(this Action<RSCallBackData>? callback, RSPacket<T> reply) where T : PacketBody =>
        callback?.Invoke(new RSCallBackData(reply.code, reply.code == 0, reply.body));
}
