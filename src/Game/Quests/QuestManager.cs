namespace Game.Quests;

/// <summary>Counts what quests ask for. There are no quests yet, but the stage is counted all the same.</summary>
public sealed partial class QuestManager : Singleton<QuestManager>, IPlayerService
{
    public QuestBlockConditionData mBlockConditionData { get; private set; } = new();

    public void Forget()
    {
        mAchievementsData.Clear();
        mMissionData = [];
        mIsMakeAchievementsData = false;
        BlockDataClear();
    }

    public void AddBlockData(int blockTableIndex) =>
        mBlockConditionData.AddBlockData(blockTableIndex, PuzzleStageManager.Instance.CurrentPhaseBoard?.CurrentlyAwarding() == true);

    /// <summary>How many of the block were destroyed in play.</summary>
    public int GetBlockData(int blockIndex) => mBlockConditionData.GetBlockData(blockIndex);
    public void AddCeremonyData(ComplimentType type) => mBlockConditionData.AddCeremonys(type);

    // Blocks that handed in the mark of an event.
    public void AddFloristCount(int count) => mBlockConditionData.mFloristDestoryCount += count;
    public void AddWaffleCount(int count) => mBlockConditionData.mWaffleDestoryCount += count;

    /// <summary>A stage begins.</summary>
    public void BlockDataClear() => mBlockConditionData = new QuestBlockConditionData();

    /// <summary>Goes on counting where an interrupted stage stopped.</summary>
    public void LoadCrashQuestBlockDataFromCache()
    {
        if (CrashPuzzleDataManager.Instance.Continued?.mBlockConditionData is { } counted)
            mBlockConditionData = counted;
    }

    /// <summary>Calls as soon as the quests of the day are known.</summary>
    public void CheckDailyQuest(Action action) => action();
}
