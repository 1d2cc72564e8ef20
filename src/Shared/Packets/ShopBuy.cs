namespace Shared.Packets;

/// <summary>What every purchase tells. Without real money only the product is filled in.</summary>
public abstract class RQShopBuyBasePacketBody : PacketBody
{
    /// <summary>The store that took the money.</summary>
    public short store;

    /// <summary>A row of the shop.</summary>
    public int productId;
    public string storeId = "";
    public string receipt = "";

    /// <summary>The store's own number of the purchase.</summary>
    public string orderId = "";
    public string originalOrderId = "";
}

/// <summary>Buys something.</summary>
public sealed class RQBShopBuyPacketBody : RQShopBuyBasePacketBody
{
    /// <summary>Set by the game when something of it went to the mailbox.</summary>
    public bool isMail;

    /// <summary>1 when the store had taken the money before.</summary>
    public short isPending;

    public override string SignedText(long userKey) => $"{userKey}.{productId}";
}

public sealed class RSShopBuyPacketBody : PacketBody
{
    public short isFirstPay;
    public string orderId = "";
    public long gold;
    public long diamond;

    /// <summary>Its product is 0 when nothing limits it.</summary>
    public ShopLimit limit;
    public RewardItem[] received = [];
}
