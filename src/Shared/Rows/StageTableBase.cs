namespace Shared.Rows;

/// <summary>What all stages have, whatever the mode.</summary>
public class StageTableBase
{
    public LimitType limitType;

    /// <summary>Number of the stage within its mode.</summary>
    public int index;

    /// <summary>Its boards.</summary>
    [RefersTo<StageMapTable>] public int stage;

    /// <summary>Coins for a win.</summary>
    public int gold;

    /// <summary>Hearts that a first win gives back.</summary>
    public int heart;

    /// <summary>Moves or seconds at the start.</summary>
    public int limitValue;

    /// <summary>What the first win brings besides.</summary>
    [RefersTo<ItemTable>] public int rewardId;

    /// <summary>Of <see cref="rewardId"/>.</summary>
    public int rewardCnt;

    /// <summary>One of these by chance.</summary>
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
