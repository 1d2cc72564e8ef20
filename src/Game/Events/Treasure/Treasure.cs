namespace Game.Events.Treasure;

/// <summary>Special pieces dig up five chests a day.</summary>
internal sealed class Treasure() : EventKind(LimitedEvent.TREASURE)
{
    public override void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own) => report.treasureCnt =
        [.. GameTableManager.Instance.Rows<EventTreasureTable>().Select(row => (short)QuestManager.Instance.GetBlockData(row.index))];
}
