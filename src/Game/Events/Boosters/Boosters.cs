namespace Game.Events.Boosters;

/// <summary>Wins in a row, and the next stage begins with bombs.</summary>
internal sealed class Boosters() : EventKind(LimitedEvent.BOOSTER)
{
    public override bool TryBegin(EventMasterData master, EventData own) => true;
}
