namespace Game.Events.Marble;

/// <summary>Dice lead a figure round a board with gifts, a ladder and a slide.</summary>
internal sealed class Marble() : EventKind(LimitedEvent.MARBLE)
{
    private const int MIRRORBALL_BLOCK = 1107;

    public override void ReportEnd(RQStageEndPacketBody report) =>
        report.mirrorBallCnt = (short)QuestManager.Instance.GetBlockData(MIRRORBALL_BLOCK);
}
