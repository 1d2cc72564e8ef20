namespace Shared.Packets;

/// <summary>Changes when the player's days begin.</summary>
public sealed class RQUserTimeZonePacketBody : PacketBody
{
    public string timeZone = "";
}

public sealed class RSUserTimeZonePacketBody : PacketBody
{
    /// <summary>Seconds from the server's time to the player's.</summary>
    public long timeGap;

    /// <summary>When it was changed, in server seconds.</summary>
    public long tzTime;
}
