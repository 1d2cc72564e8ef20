namespace Game.Events.Bingo;

/// <summary>A card of nine tasks, a new one each day. Full lines pay.</summary>
internal sealed class Bingo() : EventKind(LimitedEvent.BINGO)
{
    public override bool TryBegin(EventMasterData master, EventData own)
    {
        int boards = GameTableManager.Instance.mMaxBingoDay;
        if (boards < 1)
            return false;
        own.CreateEventData(1, 0, 0, 0);
        own.SetFirst(0, DaysSince(master.begin) % boards + 1);
        return true;
    }

    public override void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own) =>
        (report.bingo, report.bingoCnt) = QuestManager.Instance.GetEventDestoryQuest();
}
