namespace Shared.Packets;

/// <summary>The offers that are made to the player now.</summary>
public sealed class RSUserSpecialOfferPacketBody : PacketBody
{
    public SpecialOfferInfo[] spoffers = [];
}
