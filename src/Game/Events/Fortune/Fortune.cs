namespace Game.Events.Fortune;

/// <summary>An advert cracks a cookie with a gift and a wise saying.</summary>
internal sealed class Fortune() : EventKind(LimitedEvent.FORTUNE)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowFortuneBadge(own);

    protected override void StartDay(EventData own) => own.last = 0;
}
