namespace Game.Tables;

// Stages of all modes, and when they are open.
public sealed partial class GameTableManager
{
    /// <summary>The stage of a mode, or none.</summary>
    public StageTableBase? GetStageTable(StageModeType type, int index) => type switch
    {
        StageModeType.Normal => Row<NormalStageTable>(index),
        StageModeType.Hard => Row<HardStageTable>(index),
        StageModeType.Mission => Row<MissionStageTable>(index),
        StageModeType.Special => Row<SpecialStageTable>(index),
        StageModeType.Challenge => Row<ChallengeStageTable>(index),
        StageModeType.Raid => Row<RaidStageTable>(index),
        _ => null,
    };

    private StageTableBase? Row<T>(int index) where T : StageTableBase => FindData(index, out T? row) ? row : null;
}
