namespace Game.Events.Capsules;

/// <summary>Skills turn the knob of a machine with six capsules a day.</summary>
internal sealed class Capsules() : EventKind(LimitedEvent.CAPSULE, name: 4800812)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowCapsuleBadge(own);

    protected override void StartDay(EventData own)
    {
        own.SetEventFirstArryValueList(CapsuleCells.COUNTS, 0);
        own.ClearEventFirstArryValueList(CapsuleCells.OPENED);
    }

    [Opens(Shortcuts.CAPSULE)]
    private static void Open() => UIUtils.CreateEventUI<UIEventCapsulePopup>(LimitedEvent.CAPSULE);
}
