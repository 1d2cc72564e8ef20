using System.Collections.Frozen;

namespace Game.Events;

/// <summary>
/// What the game knows of a kind of event; its rules are the server's. Each kind has a class of its own beside its window,
/// and may leave out whatever doesn't concern it.
/// </summary>
/// <param name="name">What players call it.</param>
public abstract class EventKind(LimitedEvent kind, [TextId] int name)
{
    private static readonly FrozenDictionary<LimitedEvent, EventKind> All = typeof(EventKind).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(EventKind)) && !type.IsAbstract)
        .Select(type => (EventKind)Activator.CreateInstance(type)!).ToFrozenDictionary(it => it.Kind);

    public LimitedEvent Kind => kind;
    public int Name => name;

    /// <summary>Whether it is open where the player lives.</summary>
    public virtual bool IsHere => true;

    protected static UserManager User => UserManager.Instance;

    public static EventKind? Of(EventMasterData master) => Of(master.name);

    /// <param name="name">As files and packets write it.</param>
    public static EventKind? Of(string name) => All.GetValueOrDefault(name.ToEnum<LimitedEvent>());

    /// <summary>Whether there is something for the player in it while it runs. Sales end when he has bought all.</summary>
    public virtual bool IsOpen(EventMasterData master) => true;

    /// <summary>The end that its sign in the lobby counts down to; 0 shows none.</summary>
    public virtual long EndOf(EventMasterData master) => 0;

    /// <summary>Whether something waits for the player in it.</summary>
    public virtual bool HasNews(EventMasterData master, EventData own) => false;

    /// <summary>Puts back what counts for one day only, when that is over. The server does the same, but tells it later.</summary>
    public void Renew(EventData own)
    {
        if (EndOfDay(own) < ServerClock.Seconds)
            StartDay(own);
    }

    /// <summary>Fills the record of a player who hasn't done anything yet. False where only the server does so.</summary>
    public virtual bool TryBegin(EventMasterData master, EventData own) => false;

    /// <summary>Adds what a won stage brought for it.</summary>
    public virtual void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own) { }

    /// <summary>Adds what counts however the stage ended.</summary>
    public virtual void ReportEnd(RQStageEndPacketBody report) { }

    /// <summary>Lets all events that run add to what the server hears of a stage.</summary>
    public static void ReportAll(RQStageEndPacketBody report, bool isWon)
    {
        foreach (EventKind kind in All.Values)
        {
            if (User.IsOpenedEvent(kind.Kind) is not (> 0 and var id))
                continue;
            kind.ReportEnd(report);
            if (!isWon)
                continue;
            EventData? own = User.GetEventData(id);
            // Midnight may have passed during the stage.
            if (own != null)
                kind.Renew(own);
            kind.ReportWin(report, User.GetEventMasterData(id)!, own);
        }
    }

    /// <summary>For kinds of which something counts for one day only.</summary>
    protected virtual void StartDay(EventData own) { }

    /// <summary>When the player's day is over. Most records tell it in their first cell.</summary>
    protected virtual long EndOfDay(EventData own) => own.GetEventValue(0, 0);

    /// <summary>Days of the player's own calendar. The day on which something began counts as 0.</summary>
    protected static int DaysSince(long moment) =>
        Math.Max(0, (ServerClock.PlayersTime - ServerClock.ToDate(moment + User.mTimeGap).Date).Days);
}
