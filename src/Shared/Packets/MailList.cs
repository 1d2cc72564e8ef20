namespace Shared.Packets;

/// <summary>Asks for a page of letters.</summary>
public sealed class RQMailListPacketBody : PacketBody
{
    /// <summary>0 by their arrival, the latest first; else by their end, the next first.</summary>
    public short sort;

    /// <summary>How many are known; -1 for the first page.</summary>
    public int lastIndex;
}

public sealed class RSMailListPacketBody : PacketBody
{
    /// <summary>All letters that wait.</summary>
    public int count;
    public Mail[] mails = [];
}
