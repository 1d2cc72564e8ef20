namespace Shared.Packets;

/// <summary>A picture on the notice board.</summary>
public sealed class BannerData : PacketBody
{
    public string name = "";

    /// <summary>The board sorts by it.</summary>
    public short priority;

    /// <summary>What a tap does.</summary>
    public short action;
    public long id;

    /// <summary>Server seconds, as is the next.</summary>
    public long begin;
    public long end;
    public string bannerKr = "";
    public string bannerJp = "";
    public string bannerEn = "";
    public string linkKr = "";
    public string linkJp = "";
    public string linkEn = "";
}
