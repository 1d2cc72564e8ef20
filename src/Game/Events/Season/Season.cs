namespace Game.Events.Season;

/// <summary>Quests earn pieces, which uncover a picture with a parcel behind it.</summary>
internal sealed class Season() : EventKind(LimitedEvent.SEASON, name: 4800816)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowSeasonEventBadge(own);

    public override void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own) =>
        (report.season, report.seasonCnt) = QuestManager.Instance.GetEventDestoryQuest();

    [Opens(Shortcuts.SEASON)]
    private static void Open() => UIUtils.CreateEventUI<UIEventSeasonPopup>(LimitedEvent.SEASON);
}
