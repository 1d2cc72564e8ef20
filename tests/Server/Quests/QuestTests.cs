/*
 * Checks when quests count as done, that each reward is given once, and which quests a day may ask
 * for. Progress comes from calls such as ending a stage, or from the stored Tower, which Change
 * edits directly. The last two tests prepare a player who is nearly finished with the game and
 * read the day's list after a new sign-in, as it is drawn up for the day.
 */
using Bench;
using Server.Town;

namespace Tests.Server.Quests;

public class QuestTests : TownTest
{
    private const short STAGE = GameTables.FIRST_STAGE;

    /// <summary>A stage played to its end, whatever that is.</summary>
    private const int PLAY_A_STAGE = 1012;

    [Fact]
    public void WhatIsDoneIsRewardedOnce()
    {
        Visitor fern = new Visitor(world).SignIn();
        RQBQuestRewardPacketBody claim = new() { quests = [PLAY_A_STAGE] };
        // Comparing the filtered list also shows that the quest is listed exactly once.
        Assert.Equal([PLAY_A_STAGE], fern.Known.questDailyMasters[0].Where(it => it == PLAY_A_STAGE));
        Assert.All(fern.Known.quests, quest => Assert.Equal(0, quest.cnt));
        Assert.Equal(ResponseError.UNFINISHED_QUEST, fern.CodeOf("api/quest/reward", claim));

        fern.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = STAGE });
        // The two arrays belong together by position: 50 of block 0 and 20 of block 1001. Only the
        // 50 appear in the count below.
        fern.Ask<PacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = STAGE, blocks = [0, 1001], blocksCnt = [50, 20], result = 1 });
        Assert.Equal(50, Quest(fern, QuestSubType.Destroy).cnt);
        Assert.Equal(10, Assert.Single(fern.Ask<RSQuestRewardPacketBody>("api/quest/reward", claim).received).itemId);
        Assert.Equal(ResponseError.ALREADY_RECEIVED_MISSION_REWARD, fern.CodeOf("api/quest/reward", claim));

        // Less than a full day, but past midnight. The claim is now unfinished instead of already
        // rewarded, so the quest has begun anew.
        clock.Pass(20 * 3600);
        Assert.Equal(ResponseError.UNFINISHED_QUEST, fern.CodeOf("api/quest/reward", claim));
    }

    [Fact]
    public void TheDaysQuestsCountTowardsTheLastOne()
    {
        Visitor fern = new Visitor(world).SignIn();
        // This quest can be claimed right after signing in, and the claim itself is what moves
        // 1001 forward.
        fern.Ask<PacketBody>("api/quest/reward", new RQBQuestRewardPacketBody { quests = [1002] });
        Assert.Equal(1, All(fern).Single(it => it.id == 1001).cnt);
        Assert.Equal(ResponseError.ALREADY_RECEIVED_MISSION_REWARD, fern.CodeOf("api/quest/reward", new RQBQuestRewardPacketBody { quests = [1002] }));
    }

    /// <summary>It may have come as a gift, or before anybody asked for it.</summary>
    [Fact]
    public void WhoOwnsTheFurnitureThatAQuestAsksForHasDoneIt()
    {
        QuestTable quest = Tables.mAchievements.Values.First(it => it.subType == QuestSubType.HaveTheme);
        RQBQuestRewardPacketBody claim = new() { quests = [quest.index] };
        Visitor fern = new Visitor(world).SignIn();
        Assert.Equal(ResponseError.UNFINISHED_QUEST, fern.CodeOf("api/quest/reward", claim));
        // No purchase is made and nothing is reported, so the quest must look at what the tower
        // holds.
        Change(fern, it => it.Get<Tower>().themes.Add(quest.target));
        Assert.Equal(quest.rewardId, Assert.Single(fern.Ask<RSQuestRewardPacketBody>("api/quest/reward", claim).received).itemId);
    }

    /// <summary>Nobody can buy it again. But what whole floors bring wasn't bought.</summary>
    [Fact]
    public void WhoHasBoughtAllFurnitureHasDoneWhatAsksForSome()
    {
        int[] steps = [.. Tables.mAchievements.Values.Where(it => it.subType == QuestSubType.theme).Select(it => it.index)];
        int[] all = [.. Tables.Rows<FloorTable>().Select(row => row.index)];
        Visitor fern = new Visitor(world).SignIn();
        // Adds only furniture that also appears as a floor's reward, none of which may count as
        // bought.
        Change(fern, it => it.Get<Tower>().themes.AddRange(all.Intersect(Tables.Rows<FloorRewardTable>().Select(gift => gift.rewardId))));
        Assert.DoesNotContain(All(fern), it => steps.Contains(it.id) && it.cnt > 0);
        // Replaces the list instead of adding to it, so each piece is there once.
        Change(fern, it => it.Get<Tower>().themes = [.. all]);
        // One request claims all steps, and the answer names them in the same order.
        Assert.Equal(steps, fern.Ask<RSQuestRewardPacketBody>("api/quest/reward", new RQBQuestRewardPacketBody { quests = steps }).quests);
    }

    /// <summary>Thursdays ask for new stars in two stages.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(1, false)]
    public void NobodyIsAskedForMoreStarsThanThereAre(int stagesLeft, bool isAsked)
    {
        const int WIN_NEW_STARS = 1026;
        // Wins every stage but the last stagesLeft, with a score so high that no new stars are
        // left in them.
        StageLocalData[] wins = [.. Enumerable.Range(STAGE, Tables.GetNormalMaxStage() - STAGE + 1 - stagesLeft).Select(stage => new StageLocalData
        {
            type = StageLocalData.END, stageId = (short)stage, endData = new StageEndData { result = 1, starScore = 999_999 },
        })];
        Visitor fern = new Visitor(world).SignIn(wins);
        clock.Pass(24 * 3600);
        int[] today = fern.SignIn().Known.questDailyMasters[0];
        // The list has eight different quests either way, so one that can't be done is replaced
        // and not just dropped.
        Assert.Equal((8, isAsked), (today.Distinct().Count(), today.Contains(WIN_NEW_STARS)));
    }

    /// <summary>Saturdays ask for a repair. A new floor takes furniture, which may cost more than a day brings.</summary>
    [Theory]
    [InlineData(0, 9, 0, true)]
    [InlineData(0, 10, 1, false)]
    [InlineData(1, 10, 0, false)]
    [InlineData(1, 10, 1, true)]
    public void NobodyIsAskedForARepairThatHeCantMake(int floorsLeft, short repairsOnTop, int furnitureLeft, bool isAsked)
    {
        const int MAKE_A_REPAIR = 1027;
        Visitor fern = new Visitor(world).SignIn();
        Change(fern, it =>
        {
            Tower tower = it.Get<Tower>();
            // Owns one piece for each finished floor and furnitureLeft more. With 1, 10, 1 that is
            // MaxFloor pieces and MaxFloor - 1 floors: the top floor is at step 10, but the spare
            // piece allows another. With 1, 10, 0 there is nothing to build it with, and with 0,
            // 10, 1 no floor is left.
            tower.themes = [.. Tables.Rows<FloorTable>().Select(row => row.index).Take(Tables.MaxFloor - floorsLeft + furnitureLeft)];
            tower.floors = [.. tower.themes.SkipLast(furnitureLeft)];
            tower.step = repairsOnTop;
        });
        // Three days on from the Wednesday on which the town's clock starts.
        clock.Pass(3 * 24 * 3600);
        int[] today = fern.SignIn().Known.questDailyMasters[0];
        Assert.Equal((8, isAsked), (today.Distinct().Count(), today.Contains(MAKE_A_REPAIR)));
    }

    private static QuestData[] All(Visitor visitor) => visitor.Ask<RSQuestListAllPacketBody>("api/quest/all").quests;

    /// <summary>The first quest for once that counts everything of a kind.</summary>
    private QuestData Quest(Visitor visitor, QuestSubType kind)
    {
        // A target of 0 stands for no particular block or thing, so the count takes in the whole
        // kind.
        int id = Tables.mAchievements.Values.First(it => it.subType == kind && it.target == 0).index;
        return All(visitor).Single(it => it.id == id);
    }
}
