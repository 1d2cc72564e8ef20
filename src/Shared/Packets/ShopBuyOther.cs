namespace Shared.Packets;

/// <summary>Hands over a purchase that another player of this device has paid for.</summary>
public sealed class RQShopBuyOtherPacketBody : RQShopBuyBasePacketBody
{
    public long payUser;

    public override string SignedText(long userKey) => $"{payUser}.{productId}";
}

public sealed class RSShopBuyOtherPacketBody : PacketBody
{
    public short isFirstPay;
    public string orderId = "";
}
