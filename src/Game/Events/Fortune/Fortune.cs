namespace Game.Events.Fortune;

/// <summary>An advert cracks a cookie with a gift and a wise saying.</summary>
internal sealed class Fortune() : EventKind(LimitedEvent.FORTUNE);
