namespace Game.Events.Boosters;

/// <summary>Wins in a row, and the next stage begins with bombs.</summary>
internal sealed class Boosters() : EventKind(LimitedEvent.BOOSTER, name: 4800815)
{
    public override bool TryBegin(EventMasterData master, EventData own) => true;

    [Opens(Shortcuts.BOOSTER)]
    private static void Open() => UIUtils.CreateEventUI<UIEventBoosterPopup>(LimitedEvent.BOOSTER);
}
