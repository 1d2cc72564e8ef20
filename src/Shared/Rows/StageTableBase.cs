namespace Shared.Rows;

/// <summary>What all stages have, whatever the mode.</summary>
public class StageTableBase
{
    public LimitType limitType;

    /// <summary>Number of the stage within its mode.</summary>
    public int index;
    [RefersTo<StageMapTable>] public int stage;
    public int gold;
    public int heart;

    /// <summary>Moves or seconds at the start.</summary>
    public int limitValue;
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCnt;
    [RefersTo<SoundData>] public int[]? bgmSound;

    /// <summary>Scores for the first, second and third star.</summary>
    public int[]? starScore;

    /// <summary>The mode whose table it stands in.</summary>
    public StageModeType Mode => this switch
    {
        HardStageTable => StageModeType.Hard,
        MissionStageTable => StageModeType.Mission,
        SpecialStageTable => StageModeType.Special,
        ChallengeStageTable => StageModeType.Challenge,
        RaidStageTable => StageModeType.Raid,
        _ => StageModeType.Normal,
    };
}
