namespace Game.Net;

/// <summary>Knows a button that was pressed twice: the same request once more, before the eye could see its answer.</summary>
internal sealed class RepeatFilter
{
    private const double SECONDS = 0.5;

    private (string Url, byte[] Body, double Time)? last;

    public void Initialize() => last = null;

    /// <param name="now">Of a clock that nobody can set.</param>
    public bool IsRepeat(string url, PacketBody body, double now)
    {
        if (WebPolicy.CanRepeat(url))
            return false;
        byte[] bytes = PacketCodec.Write(body);
        if (last is { } known && known.Url == url && now - known.Time < SECONDS && bytes.AsSpan().SequenceEqual(known.Body))
            return true;
        last = (url, bytes, now);
        return false;
    }
}
