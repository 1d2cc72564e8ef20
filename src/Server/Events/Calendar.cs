namespace Server.Events;

/// <summary>Which events run now.</summary>
internal static class Calendar
{
    /// <summary>Monday, 1 January 2024.</summary>
    private const long START = 1_704_067_200;
    private const long DAY = 24 * 60 * 60;
    private const long WEEK = 7 * DAY;
    private const int DAYS = 28;

    /// <summary>The season's pictures, which take turns.</summary>
    private const int PICTURES = 2;

    /// <summary>Ids count weeks in hundreds, and kinds below.</summary>
    private const int KINDS = 100;

    /// <summary>What these offer is paid with money.</summary>
    private static readonly LimitedEvent[] Sales = [LimitedEvent.WEEKLYPACKAGE, LimitedEvent.DONOTGIVEUP, LimitedEvent.GOLDENPIGGY];

    extension(Call call)
    {
        /// <summary>The running ones.</summary>
        public IEnumerable<EventMasterData> Events => Running(call.Tables.Own<EventPlan>(), call.Now, call.Kinds);

        private IEnumerable<LimitedEvent> Kinds => call.Options.SellsForMoney ? call.Options.Events : call.Options.Events.Except(Sales);

        /// <summary>The event of a kind that runs now, or none.</summary>
        public EventMasterData? FindEvent(LimitedEvent kind) => call.FindEvent(kind, call.Now);

        /// <summary>The same at another moment.</summary>
        public EventMasterData? FindEvent(LimitedEvent kind, long moment) =>
            call.Kinds.Contains(kind) ? Running(call.Tables.Own<EventPlan>(), moment, [kind]).FirstOrDefault() : null;
    }

    [Tells]
    public static void Tell(Call call, RSUserLobbyPacketBody lobby) =>
        (lobby.eventMasters, lobby.events) = (ListPlans(call).events, [.. List(call).events]);

    [Operation("api/event/master/all")]
    public static RSEventMasterAllPacketBody ListPlans(Call call) => new() { events = [.. Open(call).Select(it => it.Plan)] };

    [Operation("api/event/all")]
    public static RSEventAllPacketBody List(Call call) => new() { events = [.. Open(call).Select(it => it.Own)] };

    /// <summary>Those that the player is invited to. The game never adds a record of its own, so there is one from the first day on.</summary>
    private static IEnumerable<(EventMasterData Plan, EventData Own)> Open(Call call) =>
        call.Events.Select(plan => (Plan: plan, Own: EventRules.Find(call, plan))).Where(it => !Run.IsClosed(it.Own));

    public static IEnumerable<EventMasterData> Running(IEnumerable<EventPlan> plans, long now, IEnumerable<LimitedEvent> known)
    {
        foreach (EventPlan plan in plans)
        {
            var kind = Enum.Parse<LimitedEvent>(plan.name);
            if (!known.Contains(kind) || FindDays(plan.day, plan.days, now) is not var (begin, end))
                continue;
            yield return new EventMasterData
            {
                name = plan.name, widget = plan.widget, param2 = plan.param2,
                param1 = kind == LimitedEvent.SEASON ? 1 + (int)((begin - START) / DAY / DAYS % PICTURES) : plan.param1,
                id = (begin - START) / WEEK * KINDS + (int)kind,
                begin = begin, end = end,
                onDay = (DayOfWeekType)plan.onDay, onTime = plan.onTime, arrived = plan.arrived,
                rewardItem = plan.rewardItem ?? [], rewardQuantity = plan.rewardQuantity ?? [],
            };
        }
    }

    /// <summary>The week that a moment belongs to. It begins on a Monday.</summary>
    public static (long Begin, long End) WeekOf(long moment)
    {
        long begin = START + (moment - START) / WEEK * WEEK;
        return (begin, begin + WEEK);
    }

    /// <summary>What is wrong with days that somebody has planned.</summary>
    public static string? FindFault(int day, int days) => day >= 1 && days >= 1 && day + days - 1 <= DAYS
        ? null
        : $"day: {days} days from day {day} on don't lie within the calendar's {DAYS}";

    /// <summary>When some days of the four weeks begin and end, if they are now.</summary>
    /// <param name="day">From 1.</param>
    public static (long Begin, long End)? FindDays(int day, int days, long now) =>
        NextDays(day, days, now) is var next && next.Begin <= now ? next : null;

    /// <summary>The same for those that are now or come next.</summary>
    public static (long Begin, long End) NextDays(int day, int days, long now)
    {
        long today = (now - START) / DAY;
        long first = today - today % DAYS + day - 1;
        if (today >= first + days)
            first += DAYS;
        return (START + first * DAY, START + (first + days) * DAY);
    }
}
