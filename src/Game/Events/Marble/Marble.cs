namespace Game.Events.Marble;

/// <summary>Dice lead a figure round a board with gifts, a ladder and a slide.</summary>
internal sealed class Marble() : EventKind(LimitedEvent.MARBLE, name: 4800809)
{
    private const int MIRRORBALL_BLOCK = 1107;

    public override bool HasNews(EventMasterData master, EventData own) => User.ShowMarbleBadge(own);

    public override void ReportEnd(RQStageEndPacketBody report) =>
        report.mirrorBallCnt = (short)QuestManager.Instance.GetBlockData(MIRRORBALL_BLOCK);

    protected override void StartDay(EventData own) => own.RenewDice();

    [Opens(Shortcuts.MARBLE)]
    private static void Open() => UIUtils.CreateEventUI<UIEventMarblePopup>(LimitedEvent.MARBLE);
}
