namespace Game.Events.Bombs;

/// <summary>Missiles launched on the board burn a fuse towards a strongbox.</summary>
internal sealed class Bombs() : EventKind(LimitedEvent.BOMB)
{
    private const int MISSILE_BLOCK = 1106;

    /// <summary>Missiles of this stage.</summary>
    public static int Found => QuestManager.Instance.GetBlockData(MISSILE_BLOCK);

    public override bool HasNews(EventMasterData master, EventData own) => User.ShowBombBadge(master, own);

    public override bool TryBegin(EventMasterData master, EventData own)
    {
        own.CreateEventData(1, 1);
        return true;
    }

    public override void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own) =>
        report.userBombCnt = Found;
}
