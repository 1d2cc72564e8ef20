namespace Game.Events.NightShift;

/// <summary>Three tasks a day earn points, and points pay.</summary>
internal sealed class NightShift() : EventKind(LimitedEvent.NIGHTSHIFT)
{
    public override void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own)
    {
        if (own != null && GameTableManager.GetNullableData<EventNightShiftQuestTable>(own.last) is { target: { } targets })
            (report.nightblocks, report.nightblocksCnt) = (targets, [.. targets.Select(QuestManager.Instance.GetBlockData)]);
    }
}
