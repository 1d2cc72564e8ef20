namespace Game.Events.Run;

/// <summary>New stages lead past flags, and each flag pays.</summary>
internal sealed class Run() : EventKind(LimitedEvent.RUN, name: 4800807)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowRunBadge(own);

    [Opens(Shortcuts.RUN)]
    private static void Open() => UIUtils.CreateEventUI<UIEventRunPopup>(LimitedEvent.RUN);
}
