using System.Text.Json.Serialization;

namespace Game.Simulation;

/// <summary>What a task plays, how often and with how many turns.</summary>
public sealed class PuzzleSimulateProperty
{
    public StageStepType mStageStepType = StageStepType.Sequence;
    public StageLoopType mStageLoopType = StageLoopType.Thousand;
    public StageLimitTurnType mStageLimitTurnType = StageLimitTurnType.None;
    public SkillTimingType mSkillTimingType = SkillTimingType.Default;
    public StageModeType mStageModeType = StageModeType.Normal;

    /// <summary>Plays of each stage for the loop type Custom.</summary>
    public int mStageLoopCount;
    public List<int> mStageStepRange = [10001, 10002];
    public List<CharSetData> mCharSetData = [];
    public List<AIPatternSetData> mAIPatternSetData = [];

    [JsonIgnore]
    public PuzzleSimulateTask? mSimulateTask;

    /// <summary>One stage with its own number of turns, so many times.</summary>
    /// <param name="helper">Who comes along, if anybody.</param>
    public static PuzzleSimulateProperty OneStage(int stage, int plays, CharSetData? helper = null, StageModeType mode = StageModeType.Normal) => new()
    {
        mStageModeType = mode,
        mCharSetData = helper == null ? [] : [helper],
        mStageStepType = StageStepType.Single,
        mStageStepRange = [stage],
        mStageLoopType = StageLoopType.Custom,
        mStageLoopCount = plays,
        mStageLimitTurnType = StageLimitTurnType.Limit,
    };

    public int GetStageLoopCount() =>
        mStageLoopType == StageLoopType.Custom ? mStageLoopCount : (int)mStageLoopType;

    public int GetStageLimitTurnCount(PuzzleSimulatorConfig config)
    {
        int limit = mStageLimitTurnType == StageLimitTurnType.Limit && mSimulateTask?.CurrentStage is { } stage
            ? stage.limitValue
            : config.mDefaultLimitCount;
        return Math.Max(limit, 1);
    }

    /// <summary>The first character that exists.</summary>
    public CharSetData? GetFirstCharSet() =>
        mCharSetData.Find(set => GameTableManager.Instance.FindTable<CharacterTable>()?.ContainsKey(set.ID) == true);
}
