/*
 * Supplies the ticket window with hearts used, tickets taken, the rules for both and the request
 * for a ticket. Without ContentsConf both rule arrays are null.
 */
namespace Game.Events.Roulette;

/// <summary>More spins of the lucky wheel, for hearts that were used.</summary>
[Window(30060)]
public sealed class UIEventRouletteTicketPopup : UIEventTicketPopup
{
    protected override (long Done, long Taken) Progress => (Record.HeartsUsed, Record.TicketsTaken);

    protected override (int[]? Needed, int[]? Gains) Rules =>
        GameTableManager.Instance.ContentsConf is { } rules ? (rules.eRouletteRequire, rules.eRouletteProvision) : default;

    protected override void Request(short ticket, Action<RSCallBackData> callback) => WebManager.Instance.RequestEventRouletteAdd(ticket, callback);
}
