/*
 * Ties the treasure event to its badge, its window, the report of a won stage and the start of a
 * day.
 */
namespace Game.Events.Treasure;

/// <summary>Special pieces dig up five chests a day.</summary>
internal sealed class Treasure() : EventKind(LimitedEvent.TREASURE, name: 4800810)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowTreasureBadge(own);

    /// <summary>
    /// One count for each row, in the table's order.
    /// </summary>
    public override void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own) => report.treasureCnt =
        [.. GameTableManager.Instance.Rows<EventTreasureTable>().Select(row => (short)QuestManager.Instance.GetBlockData(row.index))];

    protected override void StartDay(EventData own)
    {
        // BLOCKS stays, because FoundFor looks up there where a chest's count stands.
        own.SetEventFirstArryValueList(TreasureCells.FOUND, 0);
        own.ClearEventFirstArryValueList(TreasureCells.OPENED);
    }

    [Opens(Shortcuts.TREASURE)]
    private static void Open() => UIUtils.CreateEventUI<UIEventTreasurePopup>(LimitedEvent.TREASURE);
}
