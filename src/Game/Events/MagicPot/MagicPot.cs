namespace Game.Events.MagicPot;

/// <summary>Cleared pieces fill a ladle, and two pots brew hearts or coins of it.</summary>
internal sealed class MagicPot() : EventKind(LimitedEvent.MAGICPOT, name: 4800818)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowMagicpotBadge(own);

    public override bool TryBegin(EventMasterData master, EventData own)
    {
        own.CreateEventData(1, 1, 3);
        return true;
    }

    // There is only so much room for what the ladle holds already.
    public override void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own) => report.crashBlockCnt =
        (short)Math.Min(QuestManager.Instance.GetCrashBlockCount(), short.MaxValue - own.PiecesCleared);

    protected override void StartDay(EventData own)
    {
        own.SetEventFirstArryValueList(MagicPotCells.TODAY, 0);
        AdManager.Instance.SetRecord(AdApiType.EVENT_MAGICPOT, used: 0);
    }

    [Opens(Shortcuts.MAGICPOT)]
    private static void Open() => UIUtils.CreateEventUI<UIEventMagicpotPopup>(LimitedEvent.MAGICPOT);
}
