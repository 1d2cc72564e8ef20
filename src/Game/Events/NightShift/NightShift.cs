/*
 * Ties the night shift to the events: StartDay stores the index of the day's table row in
 * own.last, by which Tasks later finds the blocks that ReportWin adds to a report.
 */
namespace Game.Events.NightShift;

/// <summary>Three tasks a day earn points, and points pay.</summary>
internal sealed class NightShift() : EventKind(LimitedEvent.NIGHTSHIFT, name: 4800814)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowNightShiftBadge(own);

    public override void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own)
    {
        if (own.Tasks is { target: { } targets })
            (report.nightblocks, report.nightblocksCnt) = (targets, [.. targets.Select(QuestManager.Instance.GetBlockData)]);
    }

    protected override void StartDay(EventData own)
    {
        own.last = GameTableManager.Instance.GetNightShiftQuestTable((ServerClock.PlayersTime - DateTime.UnixEpoch).Days).index;
        // Points and taken gifts are not touched here, so they carry over to the next day.
        own.SetEventFirstArryValueList(NightShiftCells.FOUND, 0);
        own.ClearEventFirstArryValueList(NightShiftCells.PAID);
    }

    [Opens(Shortcuts.NIGHTSHIFT)]
    private static void Open() => UIUtils.CreateEventUI<UIEventNightShiftPopup>(LimitedEvent.NIGHTSHIFT);
}
