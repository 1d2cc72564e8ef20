namespace Shared.Packets;

/// <summary>Tells how far the player is in an event now.</summary>
public class RSEventPacketBody : PacketBody
{
    public EventData? data;
}

/// <summary>Tells what he got, too.</summary>
public class RSEventGiftPacketBody : RSEventPacketBody
{
    public RewardItem[] received = [];
}

/// <summary>And which lot was drawn.</summary>
public class RSEventDrawPacketBody : RSEventGiftPacketBody
{
    public int picked;
}
