namespace Game.Quests;

// What a stage brings the tasks.
public sealed partial class QuestManager
{
    private static readonly Dictionary<BlockType, QuestSubType> DestroySubTypes = new()
    {
        [BlockType.Normal] = QuestSubType.Destroy,
        [BlockType.Special] = QuestSubType.DestroyBomb,
        [BlockType.Obstacle] = QuestSubType.DestroyObstacle,
    };

    private static Dictionary<int, DestoryCount> Nothing => [];

    public void UpdateStageEnd(bool success) => UpdateQuest(QuestSubType.StageResult, 1, success ? QuestBaseTable.STAGE_WON : QuestBaseTable.STAGE_LOST);

    public void UpdatClearStarQuest(int star, int newStar)
    {
        if (newStar < 1)
            return;
        UpdateQuest(QuestSubType.GetStar, 1, 0);
        if (star == StagePay.ALL_STARS)
            UpdateQuest(QuestSubType.Clear3Star, 1, 0);
    }

    /// <param name="conAttend">Days in a row.</param>
    public void UpdateAttendQuest(int conAttend, int totalAttend)
    {
        UpdateQuest(QuestSubType.ChainAttend, conAttend, 0);
        UpdateQuest(QuestSubType.Attend, totalAttend, 0);
    }

    /// <summary>Counts what was destroyed in play.</summary>
    public void UpdateBlockQuest()
    {
        foreach ((BlockType kind, QuestSubType subType) in DestroySubTypes)
        {
            foreach ((int block, DestoryCount count) in Destroyed(kind))
                UpdateQuest(subType, count.mCount, block);
        }
    }

    /// <summary>Plain pieces that were destroyed.</summary>
    public int GetCrashBlockCount() => Destroyed(BlockType.Normal).Values.Sum(count => count.mCount);

    /// <summary>How many blocks of a kind were destroyed of each that tasks ask for; 0 asks for any.</summary>
    public (int[] Blocks, int[] Counts) CountBlocks(BlockType kind)
    {
        Dictionary<int, DestoryCount> destroyed = Destroyed(kind);
        if (destroyed.Count == 0)
            return ([], []);
        int[] wanted = GetAllCondition(DestroySubTypes[kind]);
        return (wanted, [.. wanted.Select(block => destroyed.Where(it => block == 0 || it.Key == block).Sum(it => it.Value.mCount))]);
    }

    /// <summary>How often the player was praised in the ways that tasks ask for.</summary>
    public (int[] Kinds, int[] Counts) CountCeremonies()
    {
        int[] wanted =
        [
            .. GetAllCondition(QuestSubType.Ceremony)
                .Union(mEventQuestList.Where(quest => quest.Table.subType == QuestSubType.Ceremony).Select(quest => quest.Table.target)),
        ];
        return (wanted, [.. wanted.Select(kind => mBlockConditionData.mCeremonyData.GetValueOrDefault((ComplimentType)kind))]);
    }

    /// <summary>What the open tasks of a kind are about, each once.</summary>
    public int[] GetAllCondition(QuestSubType subType)
    {
        List<int> conditions = [];
        foreach (QuestType type in (QuestType[])[QuestType.Once, QuestType.Daily])
        {
            foreach (QuestGroup group in UserManager.Instance.GetUserQuest(type)?.GetValueOrDefault(subType) ?? [])
            {
                if (group.mQuestList.Find(it => it.mCondition is { mIsDone: false, mIsReward: false } open && !conditions.Contains(open.mCondition)) is { } quest)
                    conditions.Add(quest.mCondition.mCondition);
            }
        }
        return [.. conditions];
    }

    private Dictionary<int, DestoryCount> Destroyed(BlockType kind) => mBlockConditionData.mBlockData.GetValueOrDefault(kind) ?? Nothing;
}
