namespace Game.Events.Wake;

/// <summary>Star guests charge the batteries of an alarm clock that snores.</summary>
internal sealed class Wake() : EventKind(LimitedEvent.WAKE, name: 4800819)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowWakeBadge(own);

    protected override void StartDay(EventData own) => own.ClearEventFirstArryValueList(WakeCells.BATTERIES);

    [Opens(Shortcuts.WAKE)]
    private static void Open() => UIUtils.CreateEventUI<UIEventWakePopup>(LimitedEvent.WAKE);
}
