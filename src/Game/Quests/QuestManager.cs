namespace Game.Quests;

/// <summary>Knows the player's tasks, and counts what they ask for.</summary>
public sealed partial class QuestManager : Singleton<QuestManager>, IPlayerService
{
    public QuestBlockConditionData mBlockConditionData { get; private set; } = new();

    public void Forget()
    {
        mAchievementsData.Clear();
        mMissionData = [];
        mEventQuestList.Clear();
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

    /// <summary>Calls as soon as the tasks of the day are known. Midnight may have passed since they were fetched.</summary>
    public void CheckDailyQuest(Action action)
    {
        if (LocalModeManager.IsLocal || UserManager.Instance.GetTodayMission() != null)
        {
            action();
            return;
        }
        WebManager.Instance.RequestQuestDaily(today =>
        {
            if (today.success)
                WebManager.Instance.RequestQuestAll(OnAll);
            else
                action();
        });

        void OnAll(RSCallBackData reply)
        {
            if (reply.success)
                CreateQuestAll();
            action();
        }
    }
}
