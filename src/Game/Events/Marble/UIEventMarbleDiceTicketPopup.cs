/*
 * Trades rainbows used in stages for dice, setting the day's rainbows against the tickets already
 * taken.
 */
namespace Game.Events.Marble;

/// <summary>More dice for the board, for rainbows that were used in stages.</summary>
[Window(30062)]
public sealed class UIEventMarbleDiceTicketPopup : UIEventTicketPopup
{
    protected override (long Done, long Taken) Progress => (Record.RainbowsUsed, Record.DiceTickets);

    /// <summary>
    /// Without the configuration both arrays are null.
    /// </summary>
    protected override (int[]? Needed, int[]? Gains) Rules =>
        GameTableManager.Instance.ContentsConf is { } rules ? (rules.eMarbleRequire, rules.eMarbleProvision) : default;

    public void OnGameGoClick() => UIEvent.Invoke<EventStageReady>();

    protected override void Request(short ticket, Action<RSCallBackData> callback) => WebManager.Instance.RequestEventMarbleAdd(ticket, callback);
}
