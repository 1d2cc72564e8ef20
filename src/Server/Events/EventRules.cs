using Server.Player;
using Server.Store;

namespace Server.Events;

/// <summary>How far a player is in each event that runs.</summary>
[Section("events")]
public sealed class EventBook
{
    /// <summary>By the id of the event.</summary>
    public Dictionary<long, EventData> events = [];

    /// <summary>The player's day that began last in each.</summary>
    public Dictionary<long, long> days = [];
}

/// <summary>
/// The rules of a kind of event. What a player has done in it stands in numbered cells, as the game reads them. Each kind
/// has a class of its own.
/// </summary>
internal abstract class EventRules(LimitedEvent kind)
{
    private static readonly Dictionary<LimitedEvent, EventRules> All = typeof(EventRules).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(EventRules)) && !type.IsAbstract)
        .Select(type => (EventRules)Activator.CreateInstance(type)!).ToDictionary(rules => rules.Kind);

    public LimitedEvent Kind => kind;

    /// <summary>Whether the first cell of all tells when the player's day ends.</summary>
    protected virtual bool TellsMidnight => true;

    /// <summary>The cells of somebody who hasn't done anything yet.</summary>
    protected abstract long[][] Begin(Call call, EventMasterData plan);

    /// <summary>Also for somebody's first day in the event.</summary>
    protected virtual void StartDay(Call call, EventMasterData plan, EventData own) { }

    /// <summary>Counts what a stage brought for it.</summary>
    protected virtual void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon) { }

    /// <summary>Counts what a quest would count.</summary>
    protected virtual void Hear(Call call, EventData own, QuestSubType what, long amount, int condition) { }

    private EventData Open(Call call, EventMasterData plan)
    {
        EventBook book = call.Citizen.Get<EventBook>();
        if (!book.events.TryGetValue(plan.id, out EventData? own))
        {
            foreach (long old in book.events.Where(it => it.Value.name == plan.name).Select(it => it.Key).ToArray())
            {
                book.events.Remove(old);
                book.days.Remove(old);
            }
            book.events[plan.id] = own = new EventData { name = plan.name, id = plan.id, data = [.. Begin(call, plan).Select(cells => cells.ToList())] };
        }
        if (own.time == call.Midnight)
            return own;
        own.time = call.Midnight;
        if (TellsMidnight)
            own.data[0][0] = call.Midnight;
        if (book.days.GetValueOrDefault(plan.id) != call.Today)
            StartDay(call, plan, own);
        book.days[plan.id] = call.Today;
        return own;
    }

    /// <summary>How far the player is in an event; a bare record for one that counts nothing.</summary>
    public static EventData Find(Call call, EventMasterData plan) => All.TryGetValue(Enum.Parse<LimitedEvent>(plan.name), out EventRules? rules)
        ? rules.Open(call, plan)
        : new EventData { name = plan.name, id = plan.id };

    /// <summary>Tells all running events about a stage.</summary>
    public static void TellStage(Call call, RQStageEndPacketBody played, bool isWon)
    {
        foreach ((EventRules rules, EventMasterData plan) in Running(call))
            rules.Count(call, rules.Open(call, plan), played, isWon);
    }

    /// <inheritdoc cref="Hear"/>
    public static void Tell(Call call, QuestSubType what, long amount, int condition)
    {
        foreach ((EventRules rules, EventMasterData plan) in Running(call))
            rules.Hear(call, rules.Open(call, plan), what, amount, condition);
    }

    private static IEnumerable<(EventRules, EventMasterData)> Running(Call call) =>
        call.Events.Select(plan => (All.GetValueOrDefault(Enum.Parse<LimitedEvent>(plan.name)), plan)).Where(it => it.Item1 != null)!;
}
