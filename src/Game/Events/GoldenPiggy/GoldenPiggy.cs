namespace Game.Events.GoldenPiggy;

/// <summary>A piggy bank that gets rounder with each win, and then is for sale.</summary>
internal sealed class GoldenPiggy() : EventKind(LimitedEvent.GOLDENPIGGY, name: 4800820)
{
    public override bool IsOpen(EventMasterData master) => User.IsGoldenPiggyEvntActive(master);

    public override bool HasNews(EventMasterData master, EventData own) => User.ShowGoldenPiggyBadge(master, own);

    [Opens(Shortcuts.GOLDENPIGGY)]
    private static void Open() => UIUtils.CreateEventUI<UIEventGoldenPiggy>(LimitedEvent.GOLDENPIGGY);
}
