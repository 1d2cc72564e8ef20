namespace Game.Events.Wake;

/// <summary>Star guests charge the batteries of an alarm clock that snores.</summary>
internal sealed class Wake() : EventKind(LimitedEvent.WAKE)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowWakeBadge(own);

    protected override void StartDay(EventData own) => own.ClearEventFirstArryValueList(WakeRecord.BATTERIES);
}
