/*
 * Tests how QuestManager turns table rows and server records into quests and counts them, with no
 * request to a server. A test writes its rows with Set, hands over what the server would tell, and
 * only then calls CreateQuestAll, which builds the quests from both. The results are read back
 * through UserManager, mostly with Find. The managers are reached as shared instances, so the
 * order of these calls matters.
 */
namespace Tests.Game.Quests;

public sealed class QuestManagerTests : AppTest
{
    private const long NOW = 1_000;

    private static QuestManager Quests => QuestManager.Instance;
    private static UserManager User => UserManager.Instance;

    /// <summary>
    /// Runs before each test, as xUnit makes a new instance for each. The expiry times and the
    /// event's end below are set relative to this time.
    /// </summary>
    public QuestManagerTests() => User.SetServerTime(NOW);

    [Theory]
    [InlineData(QuestSubType.UseSkill, 40, new long[] { 40, 40, 40 }, new[] { true, true, false })]
    [InlineData(QuestSubType.StageClear, 0, new long[] { 30, 0, 0 }, new[] { true, false, false })]
    public void OneStepOfAChainTellsOfAllOthers(QuestSubType kind, long told, long[] counts, bool[] done)
    {
        Set([Step(1, kind, require: 30), Step(2, kind, require: 40), Step(3, kind, require: 50)]);

        // Only step 2 is told of, and the others follow from it. With 40 told, all three steps
        // count 40, which completes those that require 30 and 40 but not the one that requires 50.
        // With 0 told, step 1 must still be complete, so it gets its own 30, while steps 2 and 3
        // stay at 0.
        Quests.SetAchievements([new QuestData { id = 2, cnt = told, done = (short)(told >= 40 ? 1 : 0) }]);
        Quests.CreateQuestAll();

        List<Quest> chain = User.GetUserQuest(QuestType.Once)![kind].Single().mQuestList;
        Assert.Equal(counts, chain.Select(quest => quest.mCondition.mCount));
        Assert.Equal(done, chain.Select(quest => quest.mCondition.mIsDone));
        // Step 2 is done in the first case but not yet paid, so step 1 alone is rewarded.
        Assert.Equal([true, false, false], chain.Select(quest => quest.mCondition.mIsReward));
    }

    /// <summary>
    /// The numbers are the quest's target, the condition reported and the count expected. Target 0
    /// accepts condition 7, target 7 matches it, and target 8 leaves the count at 0.
    /// </summary>
    [Theory]
    [InlineData(0, 7, 3)]
    [InlineData(7, 7, 3)]
    [InlineData(8, 7, 0)]
    public void AQuestCountsWhatItIsAbout(int target, int condition, long count)
    {
        Set([Step(1, QuestSubType.UseSkill, require: 3, target)]);
        Quests.CreateQuestAll();

        Quests.UpdateQuest(QuestSubType.UseSkill, 3, condition);

        QuestCondition quest = Find(QuestSubType.UseSkill, 1);
        // One report of 3 meets the requirement exactly, so the quest is done and the badge lights
        // up; without a match both stay false.
        Assert.Equal((count, count == 3, count == 3), (quest.mCount, quest.mIsDone, UIEvent.QuestBadge));
    }

    [Fact]
    public void EachDayHasItsQuests()
    {
        QuestTable today = Step(5, QuestSubType.Ceremony), tomorrow = Step(6, QuestSubType.Ceremony);
        (today.type, tomorrow.type) = (QuestType.Daily, QuestType.Daily);
        Set([today, tomorrow]);
        // One list for each day. Number 99 has no row in the table and must be passed over without
        // harm.
        Quests.mMissionData = [[5, 99], [6]];
        // The ends belong to the lists above by position: the first day lasts until NOW + 10, the
        // second until NOW + 20.
        User.SetQuestExpire([NOW + 10, NOW + 20]);
        Quests.CreateQuestAll();
        Assert.Equal(5, Find(QuestSubType.Ceremony, 5, QuestType.Daily).mIndex);

        // The moment of expiry already belongs to the next day: at exactly NOW + 10 quest 6 is
        // found, and at NOW + 20 nothing is left. The quests are not created again in between, so
        // the time alone makes the change.
        User.SetServerTime(NOW + 10);
        Assert.Equal(6, Find(QuestSubType.Ceremony, 6, QuestType.Daily).mIndex);

        User.SetServerTime(NOW + 20);
        Assert.Null(User.GetUserQuest(QuestType.Daily));
    }

    [Fact]
    public void TheWayIsForgottenOnceTheLastStageWasPaidFor()
    {
        QuestTable[] steps = [Step(1, QuestSubType.StageClear, target: 50), Step(2, QuestSubType.StageClear, target: 100), Step(3, QuestSubType.StageClear, target: 20)];
        (steps[0].sortTop, steps[1].sortTop) = (1, 1);
        Set(steps);
        Quests.SetAchievements([new QuestData { id = 2, reward = 1, done = 1 }]);
        Quests.CreateQuestAll();

        // Step 1 is gone, step 2 stays although it is paid, and step 3, which has no sortTop, is
        // untouched by the record.
        Assert.Equal([2, 3], User.GetUserQuest(QuestType.Once)![QuestSubType.StageClear].Single().mQuestList.Select(quest => quest.mCondition.mIndex));
    }

    [Theory]
    [InlineData(LimitedEvent.BINGO)]
    [InlineData(LimitedEvent.SEASON)]
    public void AnEventHasTasksOfItsOwn(LimitedEvent kind)
    {
        const int PIECE = 1001, OTHER_PIECE = 1002;
        Set([Step(1, QuestSubType.CompleteOnce, require: 9)]);
        GameTableManager.Instance.SetTable<BlockData>([Block(PIECE), Block(OTHER_PIECE)]);
        // Both event tables hold the same pair of tasks: three of PIECE, and nine of any block, as
        // no target is given.
        GameTableManager.Instance.SetTable<QuestBaseTable>(
        [
            new() { index = 1001, group = 1, subType = QuestSubType.Destroy, target = PIECE, require = 3 },
            new() { index = 1002, group = 1, subType = QuestSubType.Destroy, require = 9 },
        ]);
        GameTableManager.Instance.SetTable<EventSeasonQuestTable>(
        [
            new() { index = 101, group = 1, type = QuestType.Once, subType = QuestSubType.Destroy, target = PIECE, require = 3 },
            new() { index = 102, group = 1, type = QuestType.Once, subType = QuestSubType.Destroy, require = 9 },
        ]);
        EventData record = new() { id = 5, name = $"{kind}", data = [[1], [0, 0], [], []] };
        User.mArrayEventMasterData = [new EventMasterData { id = 5, name = $"{kind}", param1 = 1, end = NOW * 2 }];
        User.SetEventAllData([record]);
        Quests.CreateQuestAll();
        Quests.CreateEventQuestRefrsh();

        foreach (int block in (int[])[PIECE, PIECE, PIECE, OTHER_PIECE])
            Quests.mBlockConditionData.AddBlockData(block, isAward: false);
        // PIECE is counted 3 times. Block 0 stands for the task without a target and gets all 4.
        Assert.Equal((PIECE, 0, 3, 4), Quests.GetEventDestoryQuest() is var (blocks, counts) ? (blocks[0], blocks[1], counts[0], counts[1]) : default);
        Quests.UpdateBlockQuest();

        bool isBingo = kind == LimitedEvent.BINGO;
        List<Quest> tasks = isBingo ? Quests.GetBingoEventQuest() : Quests.GetSeasonEventQuest();
        Assert.Equal([(3, true), (4, false)], tasks.Select(task => (task.mCondition.mCount, task.mCondition.mIsDone)));
        Assert.Empty(isBingo ? Quests.GetSeasonEventQuest() : Quests.GetBingoEventQuest());
        // Only the bingo notes what is done; a task of the season waits to be paid.
        Assert.Equal(isBingo ? [1001L] : [], record.data![2]);
        // Finishing the event task has raised this count for the season but not for the bingo.
        long completed = Find(QuestSubType.CompleteOnce, 1).mCount;
        // The record now says 3 as well, as it would after a reload. A refresh finds the finished
        // task again and must not count its completion twice.
        record.data[1][0] = 3;
        Quests.CreateEventQuestRefrsh();
        Assert.Equal((isBingo ? 0 : 1, completed), (completed, Find(QuestSubType.CompleteOnce, 1).mCount));
    }

    private static BlockData Block(int index) => new() { index = index, baseID = index, type = BlockType.Normal };

    private static QuestTable Step(int index, QuestSubType kind, int require = 1, int target = 0) =>
        new() { index = index, type = QuestType.Once, subType = kind, require = require, target = target };

    /// <summary>
    /// The table has to be wrapped again after its rows are replaced, and before CreateQuestAll is
    /// called.
    /// </summary>
    private static void Set(QuestTable[] rows)
    {
        GameTableManager.Instance.SetTable(rows);
        GameTableManager.Instance.WrapperQuestTable();
    }

    /// <summary>
    /// Throws if there are no quests of that type or kind, or if the index is not there exactly
    /// once, so a missing quest fails the test here.
    /// </summary>
    private static QuestCondition Find(QuestSubType kind, int index, QuestType type = QuestType.Once) =>
        User.GetUserQuest(type)![kind].SelectMany(group => group.mQuestList).Single(quest => quest.mCondition.mIndex == index).mCondition;
}
