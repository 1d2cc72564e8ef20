namespace Game.Events.Fortune;

/// <summary>An advert cracks a cookie with a gift and a wise saying.</summary>
internal sealed class Fortune() : EventKind(LimitedEvent.FORTUNE, name: 4800811)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowFortuneBadge(own);

    protected override void StartDay(EventData own) => own.last = 0;

    [Opens(Shortcuts.FORTUNE)]
    private static void Open() => UIUtils.CreateEventUI<UIEventFortunePopup>(LimitedEvent.FORTUNE);
}
