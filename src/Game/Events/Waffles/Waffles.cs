namespace Game.Events.Waffles;

/// <summary>Waffles found on pieces buy boxes, and all of them count.</summary>
internal sealed class Waffles() : EventKind(LimitedEvent.WAFFLE, name: 4800813)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowWaffleBadge(own);

    public override void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own) =>
        report.waffleCnt = (short)QuestManager.Instance.mBlockConditionData.mWaffleDestoryCount;

    [Opens(Shortcuts.WAFFLE)]
    private static void Open() => UIUtils.CreateEventUI<UIEventWafflePopup>(LimitedEvent.WAFFLE);
}
