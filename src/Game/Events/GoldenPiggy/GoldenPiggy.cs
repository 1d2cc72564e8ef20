namespace Game.Events.GoldenPiggy;

/// <summary>A piggy bank that gets rounder with each win, and then is for sale.</summary>
internal sealed class GoldenPiggy() : EventKind(LimitedEvent.GOLDENPIGGY)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowGoldenPiggyBadge(master, own);
}
