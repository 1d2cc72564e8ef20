namespace Game.Events.Roulette;

/// <summary>A wheel that is spun for coins.</summary>
internal sealed class PaidRoulette() : EventKind(LimitedEvent.ROULETTE2)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowPaidRouletteBadge(own);
}
