using Server.Contents;

namespace Server.Events;

/// <summary>When an event runs, in four weeks that begin on a Monday and start over for ever.</summary>
public sealed class EventPlan : IWorldRow, IFaulty
{
    public static string File => "event_calendar.csv";

    /// <summary>Kinds that get into each other's way, and how.</summary>
    public static IReadOnlyList<(LimitedEvent One, LimitedEvent Other, string Why)> NeverTogether { get; } =
    [
        (LimitedEvent.FLORIST, LimitedEvent.WAFFLE, "pieces bear the marks of one of them only"),
        (LimitedEvent.BOMB, LimitedEvent.BOOSTER, "who leaves a stage is warned of one of them only"),
        (LimitedEvent.BINGO, LimitedEvent.SEASON, "their tasks share a list"),
    ];

    /// <summary>A <see cref="LimitedEvent"/>.</summary>
    public string name = "";

    /// <summary>Where its sign hangs in the lobby: 1 left, 2 right, 0 nowhere.</summary>
    public short widget;

    /// <summary>Its drawing on the notice board; empty for what isn't announced there.</summary>
    [Picture] public string poster = "";

    /// <summary>From 1.</summary>
    public int day;

    /// <summary>How many from then on.</summary>
    public int days;

    /// <summary>
    /// Differs by kind. BOMB: missiles for the first box. CHANGESALE, CONTINUE, GACHA: percent off. DONOTGIVEUP: seconds until
    /// the pack is offered again. FLORIST, WAFFLE: the row of e_block_collect.csv. FORTUNE: seconds between two cookies.
    /// GOLD: how many times over a win pays its coins. GOLDENPIGGY: gems for a win. PROBUP: the helper. SCORE: percent more.
    /// WEEKLYPACKAGE: seconds until there is a new one. SEASON counts its own.
    /// </summary>
    public int param1;

    /// <summary>
    /// CHANGESALE, CONTINUE, GACHA: the price instead. GOLDENPIGGY: wins that fill it. PROBUP: what is added to the helper's
    /// weight in the draw. WEEKLYPACKAGE: seconds until it is shown again.
    /// </summary>
    public int param2;

    /// <summary>For WEEKLYPACKAGE the day of the week on which it can be bought, from 0 for Sunday; -1 for all others.</summary>
    [Signed] public int onDay;

    /// <summary>The hour of that day.</summary>
    public int onTime;

    /// <summary>For how many seconds from then on.</summary>
    public int arrived;

    /// <summary>The packs that are sold. SEASON: what the whole picture brings.</summary>
    [RefersTo<ItemTable>] public int[]? rewardItem;

    /// <summary>How many of each.</summary>
    [AsManyAs(nameof(rewardItem))] public int[]? rewardQuantity;

    /// <summary>Nothing reads it: the event's window has its own.</summary>
    [TextId] public int title;

    /// <summary>Nothing reads it: the window explains itself.</summary>
    [TextId] public int rules;

    public string? Fault => !Enum.GetNames<LimitedEvent>().Contains(name) ? $"name: there is no event '{name}'"
        : widget is < 0 or > 2 ? $"widget: {widget} is no side of the lobby, but 1 left, 2 right, 0 neither"
        : Calendar.FindFault(day, days);
}
