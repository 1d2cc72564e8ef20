namespace Shared.Packets;

/// <summary>An event and when it runs.</summary>
public sealed class EventMasterData : PacketBody
{
    /// <summary>A <see cref="LimitedEvent"/> by its name.</summary>
    public string name = "";
    public long id;

    // Seconds since 1970.
    public long begin;
    public long end;

    /// <summary>Means something else in each event.</summary>
    public int param1;
}
