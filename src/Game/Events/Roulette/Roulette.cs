namespace Game.Events.Roulette;

/// <summary>A wheel with a free spin a day, and more for hearts that were used.</summary>
internal sealed class Roulette() : EventKind(LimitedEvent.ROULETTE, name: 4800805)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowRouletteBadge(own);

    protected override void StartDay(EventData own) => own.RenewSpins();

    [Opens(Shortcuts.ROULETTE)]
    private static void Open() => UIUtils.CreateEventUI<UIEventRoulettePopup>(LimitedEvent.ROULETTE);
}
