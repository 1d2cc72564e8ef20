namespace Game.Events.Bingo;

/// <summary>A card of nine tasks, a new one each day. Full lines pay.</summary>
internal sealed class Bingo() : EventKind(LimitedEvent.BINGO, name: 4400023)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowBingoBadge(own);

    public override bool TryBegin(EventMasterData master, EventData own)
    {
        if (GameTableManager.Instance.mMaxBingoDay < 1)
            return false;
        own.CreateEventData(1, 0, 0, 0);
        own.SetFirst(BingoCells.CARD, GameTableManager.Instance.GetBingoCard(DaysSince(master.begin)));
        return true;
    }

    public override void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own) =>
        (report.bingo, report.bingoCnt) = QuestManager.Instance.GetEventDestoryQuest();

    protected override long EndOfDay(EventData own) => own.time > 0 ? own.time : long.MaxValue;

    protected override void StartDay(EventData own)
    {
        if (User.GetEventMasterData(own.id) is not { } master || !TryBegin(master, own))
            return;
        own.data[BingoCells.COUNTS].AddRange((GameTableManager.Instance.GetBingoQuestTable(own.BingoCard) ?? []).Select(_ => 0L));
        while (own.time <= ServerClock.Seconds)
            own.time += TimeSpan.SecondsPerDay;
        QuestManager.Instance.CreateEventQuestRefrsh();
    }

    [Opens(Shortcuts.BINGO)]
    private static void Open() => UIUtils.CreateEventUI<UIEventBingoPopup>(LimitedEvent.BINGO);
}
