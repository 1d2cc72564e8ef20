namespace Shared.Packets;

/// <summary>Tells how a download went.</summary>
public sealed class RQResourceDownloadLogBody : PacketBody
{
    public const short BEGUN = 0;
    public const short DONE = 1;
    public const short FAILED = -1;

    public short type;

    /// <summary>Seconds since 1970, by the device's clock.</summary>
    public long time;

    /// <summary>Bytes.</summary>
    public ulong size;
    public long duration;
    public string timeZone = "";
    public string country = "";
}

public sealed class RSResourceDownloadLogBody : PacketBody
{
    public short isFirst;
}
