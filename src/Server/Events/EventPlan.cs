using Server.Contents;

namespace Server.Events;

/// <summary>When an event runs, in four weeks that begin on a Monday and start over for ever.</summary>
public sealed class EventPlan : IWorldRow
{
    public static string File => "event_calendar.csv";

    /// <summary>A <see cref="LimitedEvent"/>.</summary>
    public string name = "";
    public short widget;

    /// <summary>Its drawing on the notice board; empty for what isn't announced there.</summary>
    [Picture] public string poster = "";

    /// <summary>From 1.</summary>
    public int day;
    public int days;
    public int param1;
    public int param2;
    public int onDay;
    public int onTime;
    public int arrived;
    public int[]? rewardItem;
    public int[]? rewardQuantity;
    [TextId] public int title;
    [TextId] public int rules;
}
