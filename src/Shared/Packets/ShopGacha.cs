namespace Shared.Packets;

/// <summary>Takes the free draw.</summary>
public sealed class RQShopFreeGachaPacketBody : PacketBody;

public sealed class RSShopFreeGachaPacketBody : PacketBody
{
    // A helper's level and how often he was drawn since.
    public short lv;
    public short exp;
    public int itemId;
    public int quantity;
    public long total;

    /// <summary>When the next one is free, in server seconds.</summary>
    public long freeGacha;
}

/// <summary>Draws a helper.</summary>
public sealed class RQBShopGachaPacketBody : PacketBody
{
    /// <summary>0 for gold, 1 for diamonds.</summary>
    public short type;

    /// <summary>1 when a ticket pays.</summary>
    public short useTicket;
}

public sealed class RSShopGachaPacketBody : PacketBody
{
    // A helper's level and how often he was drawn since.
    public short lv;
    public short exp;
    public int itemId;
    public int quantity;

    /// <summary>Tickets that are left.</summary>
    public int ticketCnt;
    public long gold;
    public long diamond;
    public long total;
}
