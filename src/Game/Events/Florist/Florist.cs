namespace Game.Events.Florist;

/// <summary>Flowers found on pieces buy gifts.</summary>
internal sealed class Florist() : EventKind(LimitedEvent.FLORIST)
{
    public override void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own) =>
        report.flowerCnt = (short)QuestManager.Instance.mBlockConditionData.mFloristDestoryCount;
}
