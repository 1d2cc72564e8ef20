namespace Game.Events.MagicPot;

/// <summary>Cleared pieces fill a ladle, and two pots brew hearts or coins of it.</summary>
internal sealed class MagicPot() : EventKind(LimitedEvent.MAGICPOT)
{
    private const int FILLING = 2;

    public override bool TryBegin(EventMasterData master, EventData own)
    {
        own.CreateEventData(1, 1, 3);
        return true;
    }

    // There is only so much room for what the ladle holds already.
    public override void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own) => report.crashBlockCnt =
        (short)Math.Min(QuestManager.Instance.GetCrashBlockCount(), short.MaxValue - own.GetEventValue(FILLING, 0));
}
