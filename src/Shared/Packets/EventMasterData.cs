namespace Shared.Packets;

/// <summary>An event and when it runs.</summary>
public sealed class EventMasterData : PacketBody
{
    /// <summary>A <see cref="LimitedEvent"/> by its name.</summary>
    public string name = "";

    /// <summary>1 shows it on the left of the lobby, 2 on the right.</summary>
    public short widget;

    /// <summary>Both mean something else in each event.</summary>
    public int param1;
    public int param2;

    /// <summary>The same as that of the player's <see cref="EventData"/>.</summary>
    public long id;

    /// <summary>Server seconds, as is the next.</summary>
    public long begin;
    public long end;

    /// <summary>For events that come back each week: the day, the hour and how many seconds they last.</summary>
    public DayOfWeekType onDay;
    public int onTime;
    public int arrived;

    /// <summary>What it gives or sells, and how many of each.</summary>
    public int[] rewardItem = [];
    public int[] rewardQuantity = [];
}
