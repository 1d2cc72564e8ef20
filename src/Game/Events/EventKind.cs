using System.Collections.Frozen;

namespace Game.Events;

/// <summary>
/// What the game knows of a kind of event; its rules are the server's. Each kind has a class of its own beside its window,
/// and may leave out whatever doesn't concern it.
/// </summary>
public abstract class EventKind(LimitedEvent kind)
{
    private static readonly FrozenDictionary<LimitedEvent, EventKind> All = typeof(EventKind).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(EventKind)) && !type.IsAbstract)
        .Select(type => (EventKind)Activator.CreateInstance(type)!).ToFrozenDictionary(it => it.Kind);

    public LimitedEvent Kind => kind;

    protected static UserManager User => UserManager.Instance;

    public static EventKind? Of(EventMasterData master) => All.GetValueOrDefault(master.name.ToEnum<LimitedEvent>());

    /// <summary>Whether something waits for the player in it.</summary>
    public virtual bool HasNews(EventMasterData master, EventData own) => false;

    /// <summary>Fills the record of a player who hasn't done anything yet. False where only the server does so.</summary>
    public virtual bool TryBegin(EventMasterData master, EventData own) => false;

    /// <summary>Adds what a won stage brought for it.</summary>
    public virtual void Report(RQStageEndPacketBody report, EventMasterData master, EventData? own) { }

    /// <summary>Adds what won stages bring for all events that run.</summary>
    public static void ReportAll(RQStageEndPacketBody report)
    {
        foreach (EventKind kind in All.Values)
        {
            if (User.IsOpenedEvent(kind.Kind) is > 0 and var id)
                kind.Report(report, User.GetEventMasterData(id)!, User.GetEventData(id));
        }
    }
}
