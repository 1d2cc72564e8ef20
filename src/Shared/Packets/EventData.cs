namespace Shared.Packets;

/// <summary>How far the player has come in an event.</summary>
public sealed class EventData : PacketBody
{
    /// <summary>A <see cref="LimitedEvent"/> by its name.</summary>
    public string name = "";

    /// <summary>This and all below mean something else in each event.</summary>
    public int last;

    /// <summary>The same as that of the event's <see cref="EventMasterData"/>.</summary>
    public long id;
    public long time;

    /// <summary>Lists of cells. What is where stands beside the packets of each kind, as in <see cref="MarbleCells"/>.</summary>
    public List<List<long>> data = [];
}
