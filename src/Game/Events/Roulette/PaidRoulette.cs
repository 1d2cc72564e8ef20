/*
 * Links the coin wheel to the events: a gift waiting for its spins makes news, and the shortcut
 * opens the popup.
 */
namespace Game.Events.Roulette;

/// <summary>A wheel that is spun for coins.</summary>
internal sealed class PaidRoulette() : EventKind(LimitedEvent.ROULETTE2, name: 4800817)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowPaidRouletteBadge(own);

    [Opens(Shortcuts.ROULETTE2)]
    private static void Open() => UIUtils.CreateEventUI<UIEventPaidRoulettePopup>(LimitedEvent.ROULETTE2);
}
