using Tests.Game.Net;

namespace Tests.Game.Guilds.Raids;

/// <summary>What the game makes of the guild's bosses, in the season of boss 2.</summary>
public sealed class RaidListTests : ServerTest
{
    private const int NOW = 1_000_000;
    private const short BEATEN = 1;

    private static GuildManager Guilds => GuildManager.Instance;

    public RaidListTests()
    {
        Use<RaidBossTable>("raidBoss.csv", "index,bossId\n1,1\n2,2");
        Use<RaidLevelTable>("raidLv.csv", "index,lv,bossHP\n1,1,200");
    }

    [Fact]
    public void LastWeeksBossIsNotFoughtButStillOwesHisGift()
    {
        RaidBossData old = new() { bossKey = 1, bossId = 1, result = BEATEN, part = true, created = NOW - 100_000 };
        RaidBossData boss = new() { bossKey = 2, bossId = 2, lv = 1, remainHp = 50, created = NOW - 100, expire = NOW + 100 };
        Guilds.SetRaidInfo(2, NOW + 1000, [old]);
        Assert.Equal((null, false, true), (Guilds.GetCurrentRaidData(), Guilds.IsExistRaidBoss(), Guilds.IsExistGuildRaidReward()));

        Guilds.SetRaidInfo(2, NOW + 1000, [old, boss]);
        Guilds.SetRewardedRaidBoss(old.bossKey);
        Assert.Equal((boss, true, false), (Guilds.GetCurrentRaidData(), Guilds.IsExistRaidBoss(), Guilds.IsExistGuildRaidReward()));
        Assert.Equal(200, boss.maxHp);

        UserManager.Instance.SetServerTime(boss.expire);
        Assert.False(Guilds.IsExistRaidBoss());
    }

    [Fact]
    public void WhatTheLobbyToldOfABossHoldsUntilTheListTellsMore()
    {
        Guilds.mIsExistRaidBoss = true;
        Assert.True(Guilds.IsExistRaidBoss());

        Guilds.SetRaidInfo(2, NOW + 1000, []);
        Assert.False(Guilds.IsExistRaidBoss());
    }

    [Theory]
    [InlineData(0, null, false)]
    [InlineData(7, "x70", true)]
    [InlineData(250, "x10", false)]
    // No row, no prize.
    [InlineData(8, null, false)]
    public void TheLastSeasonsPrizeIsShown(int place, string? prize, bool isRed)
    {
        Use<RaidRankingRewardTable>("raid_RankingReward.csv", "index,rewardId,rewardCount\n7,6,70\n101,6,10");
        GameTableManager.Instance.AddTable<UIPrefabTable>("uiprefab.csv");
        server.Answer = (_, _) => FakeServer.Reply(new RSRaidListPacketBody { bossId = 2, lastrank = place });
        Web.RequestRaidList(Note);
        app.Step(5);

        Assert.Equal(["0 True"], ends);
        UIEventRewardPopup? popup = Open<UIEventRewardPopup>();
        Assert.Equal(prize, popup?.mCount.Text);
        Assert.Equal(isRed, popup?.mTitleRibbon.Image == "box_title_head_01");
    }

    [Fact]
    public void PlacesThatEarnTheSameAreToldTogether()
    {
        RaidRankingRewardTable[] rows =
        [
            .. new[] { 500, 100, 70, 70, 70, 0, 25, 25 }.Select((count, i) => new RaidRankingRewardTable { index = i + 1, rewardId = 6, rewardCount = count }),
        ];
        Assert.Equal(
            ["1-1: 500", "2-2: 100", "3-5: 70", "7-8: 25"],
            UIGuildRaidRankingRewardInfoPopup.Wrap(rows).Select(it => $"{it.minIndex}-{it.maxIndex}: {it.rewardCount}"));
    }
}
