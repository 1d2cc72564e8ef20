namespace Game.Net;

/// <summary>How a request ended.</summary>
/// <param name="code">0 when it was granted, <see cref="NO_REPLY"/>, or a <see cref="ResponseError"/>.</param>
public readonly record struct RSCallBackData(int code, bool success, PacketBody? body = null)
{
    public const int NO_REPLY = -1;

    /// <summary>There was nothing to send, or the same had been sent just before.</summary>
    public const int NOT_SENT = -100000116;
}
