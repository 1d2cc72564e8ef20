namespace Game.Events.Run;

/// <summary>New stages lead past flags, and each flag pays.</summary>
internal sealed class Run() : EventKind(LimitedEvent.RUN)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowRunBadge(own);
}
