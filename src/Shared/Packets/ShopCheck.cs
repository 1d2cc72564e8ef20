namespace Shared.Packets;

/// <summary>Asks whether something can be bought, before any money is paid. Its name misleads: it is the question.</summary>
public sealed class RSShopBuyCheckBody : PacketBody
{
    public int productId;
}
