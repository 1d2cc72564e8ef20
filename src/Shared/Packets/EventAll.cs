namespace Shared.Packets;

/// <summary>How far the player is in each running event.</summary>
public sealed class RSEventAllPacketBody : PacketBody
{
    public List<EventData> events = [];
}

/// <summary>The running events.</summary>
public sealed class RSEventMasterAllPacketBody : PacketBody
{
    public EventMasterData[] events = [];
}

/// <summary>What hangs on the notice board.</summary>
public sealed class RSEventBannerAllPacketBody : PacketBody
{
    public BannerData[] banners = [];
    public GiftData[] returnGifts = [];
}
