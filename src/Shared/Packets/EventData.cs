namespace Shared.Packets;

/// <summary>How far the player has come in an event.</summary>
public sealed class EventData : PacketBody
{
    /// <summary>The same as that of the event's <see cref="EventMasterData"/>.</summary>
    public long id;
    public int last;
}
