namespace Shared.Packets;

/// <summary>The player's gift for coming today.</summary>
public sealed class RSUserAttendPacketBody : PacketBody
{
    /// <summary>1 when the day counted just now.</summary>
    public short isNew;

    /// <summary>The day in the calendar of gifts.</summary>
    public int index;
    public int total;

    /// <summary>Days in a row.</summary>
    public int sequential;

    /// <summary>When the next day begins, in server seconds.</summary>
    public long nextTime;
    public RewardItem[] received = [];
}
