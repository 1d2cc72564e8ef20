using Bench;
using Microsoft.Data.Sqlite;
using Server.Events;
using Server.Guilds;
using Server.Player;
using Server.Store;

namespace Tests.Server.Guilds;

public class RaidTests : TownTest
{
    private const short STAGE = GameTables.FIRST_STAGE;

    [Fact]
    public void ABossTurnsUpAndIsBeatenTogether()
    {
        Visitor fern = new Visitor(world).SignIn();
        long id = fern.Ask<RSGuildCreatePacketBody>("api/department/create", new RQGuildCreatePacketBody { name = "Two", badge = 1 }).departmentId;
        long key = WaitForBoss(fern);
        Assert.True(fern.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).departmentRaid);
        RaidBossData boss = Assert.Single(List(fern));
        Assert.Equal((key, (short)1, boss.maxHp), (boss.bossKey, boss.lv, boss.remainHp));

        Visitor moss = new Visitor(world, "another device").SignIn();
        moss.Ask<PacketBody>("api/department/request", new RQGuildRequestPacketBody { id = id });
        long hearts = CountOf(moss, (int)GoodsType.Heart);
        Assert.Contains(Fight(moss, boss, 40).received, it => it.quantity > 0);
        // Giving up pays nothing, but what was taken counts.
        Assert.DoesNotContain(Fight(moss, boss, 10, movesLeft: 20).received, it => it.quantity > 0);
        Assert.Equal(hearts - 2, CountOf(moss, (int)GoodsType.Heart));
        Assert.Equal(3021, (int)fern.CodeOf("api/raid/reward", new RQRaidRewardPacketBody { bossKey = key }));
        // Whoever fills his helper's skill needs no move.
        Assert.Contains(Fight(fern, boss, int.MaxValue, moves: 0, movesLeft: 5).received, it => it.quantity > 0);
        Assert.Equal((0L, (short)1), (List(fern)[0].remainHp, List(fern)[0].result));
        Assert.Equal(3021, (int)moss.CodeOf("api/stage/start", Start(boss)));

        Assert.NotEmpty(moss.Ask<RSRaidRewardPacketBody>("api/raid/reward", new RQRaidRewardPacketBody { bossKey = key }).received);
        Assert.Equal(3023, (int)moss.CodeOf("api/raid/reward", new RQRaidRewardPacketBody { bossKey = key }));
        var log = fern.Ask<RSRaidBossLogPacketBody>("api/raid/bosslog", new RQRaidBossLogPacketBody { bossKey = key }).raidBossLogs;
        Assert.Equal([(int)boss.maxHp - 50, 50], log.Select(it => it.damage));
        var ranks = fern.Ask<RSRaidRankListPacketBody>("api/raid/ranklist", new RQRaidRankListPacketBody { id = id });
        Assert.Equal(boss.maxHp, ranks.deptPoint);
        Assert.Equal(id, ranks.top100[ranks.deptRank - 1].id);
        Assert.Equal(fern.Known.userKey, ranks.usertop100[ranks.userRank - 1].userKey);
        Assert.Contains(ranks.usertop100, it => it.country == "KR");
        Assert.NotEqual("", fern.Ask<RSFriendInfo>("api/friend/info/popup", new RQFriendInfo { friendKey = ranks.usertop100[0].userKey }).deptName);

        clock.Pass(7 * 24 * 3600);
        int place = fern.SignIn().Ask<RSRaidListPacketBody>("api/raid/list").lastrank;
        Assert.InRange(place, 1, 33);
        Assert.Equal(0, fern.Ask<RSRaidListPacketBody>("api/raid/list").lastrank);
        // It is the place of the guild for which somebody fought, wherever he is by now.
        moss.SignIn().Ask<PacketBody>("api/department/withdraw");
        moss.Ask<PacketBody>("api/department/create", new RQGuildCreatePacketBody { name = "One", badge = 1 });
        Assert.Equal(place, moss.Ask<RSRaidListPacketBody>("api/raid/list").lastrank);
        Assert.Empty(clock.Problems);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void WhoStillFightsWhenTheSeasonEndsGetsItsGiftOnce(bool hasFoughtBefore, bool looksMeanwhile)
    {
        (Visitor fern, Visitor moss, RaidBossData boss) = MeetABoss();
        moss.SignIn();
        if (hasFoughtBefore)
            Fight(moss, boss, 50);
        moss.Ask<PacketBody>("api/stage/start", Start(boss));
        Fight(fern, boss, int.MaxValue);

        clock.Pass(7 * 24 * 3600);
        moss.SignIn();
        int before = looksMeanwhile ? Look() : 0;
        End(moss, boss, 50);
        Assert.InRange(Assert.Single([before, Look(), Look()], place => place > 0), 1, 33);

        int Look() => moss.Ask<RSRaidListPacketBody>("api/raid/list").lastrank;
    }

    /// <summary>Nobody can take it up again, whatever has become of boss and guild meanwhile.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("the boss is beaten")]
    [InlineData("the player is sent away")]
    [InlineData("the week ends")]
    [InlineData("another stage begins")]
    public void AFightThatWasCutShortTakesNoHeart(string meanwhile)
    {
        (Visitor fern, Visitor moss, RaidBossData boss) = MeetABoss();
        int hearts = moss.SignIn().Known.heart;
        Assert.Equal(hearts - 1, moss.Ask<RSStageStartPacketBody>("api/stage/start", Start(boss)).heart);
        switch (meanwhile)
        {
            case "the boss is beaten":
                Fight(fern, boss, int.MaxValue);
                break;
            case "the player is sent away":
                fern.Ask<PacketBody>("api/department/fired", new RQGuildFiredPacketBody { fireusers = [moss.Known.userKey] });
                break;
            case "the week ends":
                clock.Pass(7 * 24 * 3600);
                break;
            case "another stage begins":
                Assert.Equal(hearts - 1, moss.Ask<RSStageStartPacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = STAGE }).heart);
                hearts--;
                break;
        }
        Assert.Equal(hearts, moss.SignIn().Known.heart);
    }

    /// <summary>He has read what he did.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFightThatBeganInTimeCounts(bool isSentAway)
    {
        StartWeek();
        (Visitor fern, Visitor moss, RaidBossData boss) = MeetABoss();
        moss.SignIn().Ask<PacketBody>("api/stage/start", Start(boss));
        if (isSentAway)
            fern.Ask<PacketBody>("api/department/fired", new RQGuildFiredPacketBody { fireusers = [moss.Known.userKey] });
        clock.Pass(isSentAway ? 60 : boss.expire - boss.created);
        End(moss.SignIn(), boss, 30);

        Assert.Equal(30, moss.Ask<RSRaidRankListPacketBody>("api/raid/ranklist", new RQRaidRankListPacketBody()).userPoint);
        var log = fern.SignIn().Ask<RSRaidBossLogPacketBody>("api/raid/bosslog", new RQRaidBossLogPacketBody { bossKey = boss.bossKey }).raidBossLogs;
        Assert.Equal(30, Assert.Single(log, it => it.userKey == moss.Known.userKey).damage);
    }

    /// <summary>Everybody who helped is promised one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoHasLeftHisGuildGetsTheGiftOfItsBossByLetter(bool fightsForAnother)
    {
        StartWeek();
        (Visitor fern, Visitor moss, RaidBossData boss) = MeetABoss();
        Fight(moss.SignIn(), boss, 30);
        moss.Ask<PacketBody>("api/department/withdraw");
        if (fightsForAnother)
        {
            moss.Ask<RSGuildCreatePacketBody>("api/department/create", new RQGuildCreatePacketBody { name = "One", badge = 1 });
            WaitForBoss(moss);
            Fight(moss, List(moss)[0], 30);
        }
        int letters = CountLetters();
        Fight(fern.SignIn(), boss, int.MaxValue);
        Assert.Equal([letters + 1, letters + 1], [CountLetters(), CountLetters()]);

        int CountLetters() => moss.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).mailCount;
    }

    /// <summary>It's taken at the end, but what grows for it has grown since the beginning.</summary>
    [Fact]
    public void AFightTakesAsMuchTimeOfAHeartAsAnyStage()
    {
        (Visitor fern, Visitor moss, RaidBossData boss) = MeetABoss();
        Fight(moss.SignIn(), boss, 1);
        RSStageStartPacketBody start = moss.Ask<RSStageStartPacketBody>("api/stage/start", Start(boss));
        clock.Pass(60);
        // The line broke in the middle.
        Assert.Equal(start.heart + 1, moss.SignIn().Known.heart);
        End(moss, boss, 1);
        Assert.Equal((start.heart, start.heartRT), (moss.SignIn().Known.heart, moss.Known.heartRT));
    }

    [Fact]
    public void WhoBeatsABossWhileAnotherDoesHasBeatenHimToo()
    {
        (Visitor fern, Visitor moss, RaidBossData boss) = MeetABoss();
        moss.SignIn().Ask<PacketBody>("api/stage/start", Start(boss));
        Fight(fern, boss, (int)boss.remainHp);

        Assert.Contains(End(moss, boss, (int)boss.remainHp).received, it => it.quantity > 0);
        Assert.Equal((0, true), ((int)List(moss)[0].remainHp, List(moss)[0].part));
        Assert.NotEmpty(moss.Ask<RSRaidRewardPacketBody>("api/raid/reward", new RQRaidRewardPacketBody { bossKey = boss.bossKey }).received);
        Assert.Equal((int)boss.remainHp, moss.Ask<RSRaidRankListPacketBody>("api/raid/ranklist", new RQRaidRankListPacketBody()).userPoint);

        // He falls once, and a neighbour is glad of it. The first ones join within hours.
        clock.Pass(4 * 3600);
        fern.Ask<PacketBody>("api/user/lobby", new RQUserLobbyPacketBody());
        GuildChatData[] board = moss.Ask<RSGuildChatAllPacketBody>("api/department/boardall", new RQGuildChatAllPacketBody()).msg;
        Assert.Equal(fern.Known.userKey, Assert.Single(board, line => line.msg == $"{Board.BOSS_BEATEN}").userKey);
        Assert.Single(board, line => Tables.Own<ChatLine>().Any(it => it.when == "beaten" && it.en == line.msg));
    }

    /// <summary>Whoever adds up what the boss's record says finds the same in his guild and in the ranking, with neighbours, too.</summary>
    [Fact]
    public void AGuildsPointsAreWhatItTookFromItsBosses()
    {
        StartWeek();
        (Visitor fern, Visitor _, RaidBossData boss) = MeetABoss();
        Fight(fern, boss, 20);
        foreach (int hours in (int[])[4, 19])
        {
            clock.Pass(hours * 3600);
            fern.Ask<PacketBody>("api/user/lobby", new RQUserLobbyPacketBody());
        }
        int[] taken = [.. fern.Ask<RSRaidBossLogPacketBody>("api/raid/bosslog", new RQRaidBossLogPacketBody { bossKey = boss.bossKey }).raidBossLogs.Select(it => it.damage)];
        RSGuildGetInfoPacketBody guild = fern.Ask<RSGuildGetInfoPacketBody>(
            "api/department/getinfo", new RQGuildGetInfoPacketBody { id = fern.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).departmentData!.id });

        Assert.True(taken.Length > 1);
        Assert.Equal(taken, guild.members.Select(it => it.point).Where(it => it > 0));
        Assert.Equal(
            (taken.Sum(), taken.Sum()),
            (guild.departmentData!.point, fern.Ask<RSRaidRankListPacketBody>("api/raid/ranklist", new RQRaidRankListPacketBody { id = guild.departmentData.id }).deptPoint));
    }

    /// <summary>He stays for a day. Nobody need look while a neighbour beats him.</summary>
    [Fact]
    public void TheBoardTellsWhenANeighbourBeatABoss()
    {
        (Visitor fern, Visitor _, RaidBossData boss) = MeetABoss();
        Fight(fern, boss, (int)boss.remainHp * 9 / 10);
        clock.Pass(4 * 3600);
        fern.Ask<PacketBody>("api/user/lobby", new RQUserLobbyPacketBody());
        clock.Pass(2 * 24 * 3600);
        fern.SignIn().Ask<PacketBody>("api/user/lobby", new RQUserLobbyPacketBody());
        GuildChatData[] board = fern.Ask<RSGuildChatAllPacketBody>("api/department/boardall", new RQGuildChatAllPacketBody()).msg;
        Assert.InRange(Assert.Single(board, line => line.msg == $"{Board.BOSS_BEATEN}").time, boss.created, boss.expire);
    }

    [Fact]
    public void NoNeighbourBeatsABossBeforeHeJoinsTheGuild()
    {
        StartWeek();
        Visitor fern = new Visitor(world).SignIn();
        long guild = fern.Ask<RSGuildCreatePacketBody>("api/department/create", new RQGuildCreatePacketBody { name = "Early", badge = 1 }).departmentId;
        // She finds a weak boss at once, and looks again when the neighbours have come.
        long founded = clock.Now.ToUnixTimeSeconds(), end = Calendar.WeekOf(founded).End;
        using (SqliteConnection town = OpenFile())
            town.Execute(
                """
                INSERT INTO boss (id, guild, season, kind, lv, stage, damage, summoner, created, expire)
                VALUES (4, @guild, @end, 8101, 1, 0, 199, @userKey, @founded, @end)
                """, new { guild, end, fern.Known.userKey, founded });
        clock.Pass(13 * 3600);
        fern.Ask<PacketBody>("api/user/lobby", new RQUserLobbyPacketBody());
        fern.Ask<RSRaidListPacketBody>("api/raid/list");

        GuildChatData[] news = [.. fern.Ask<RSGuildChatAllPacketBody>("api/department/boardall", new RQGuildChatAllPacketBody()).msg.Where(it => it.type == GuildChatData.SYSTEM)];
        GuildChatData beaten = Assert.Single(news, it => it.msg == $"{Board.BOSS_BEATEN}");
        Assert.InRange(beaten.time, Assert.Single(news, it => it.msg == $"{Board.JOINED}" && it.userKey == beaten.userKey).time, founded + 13 * 3600);
    }

    /// <summary>Whatever comes now also goes within the season.</summary>
    private void StartWeek() => clock.Now = DateTimeOffset.FromUnixTimeSeconds(Calendar.WeekOf(clock.Now.ToUnixTimeSeconds()).End);

    /// <summary>Two share a guild, and one of them finds its boss.</summary>
    private (Visitor Finder, Visitor Other, RaidBossData Boss) MeetABoss()
    {
        Visitor fern = new Visitor(world).SignIn(), moss = new Visitor(world, "another device").SignIn();
        long id = fern.Ask<RSGuildCreatePacketBody>("api/department/create", new RQGuildCreatePacketBody { name = "Two", badge = 1 }).departmentId;
        moss.Ask<PacketBody>("api/department/request", new RQGuildRequestPacketBody { id = id });
        WaitForBoss(fern);
        return (fern, moss, List(fern)[0]);
    }

    /// <summary>Wins a stage again and again until a boss turns up, within minutes: another one only stays for a day.</summary>
    private long WaitForBoss(Visitor visitor)
    {
        const int TRIES = 150;
        // The first neighbour joins.
        clock.Pass(3600);
        Change(visitor.SignIn(), it => it.Get<Belongings>().items[(int)GoodsType.Heart] = new Holding { count = TRIES });
        for (int i = 0; i < TRIES; i++)
        {
            clock.Pass(60);
            visitor.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = STAGE });
            var end = visitor.Ask<RSStageEndPacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = STAGE, result = 1, starScore = 35000 });
            if (end.newBossKey > 0)
                return end.newBossKey;
        }
        throw new InvalidOperationException("No boss turned up.");
    }

    private RSStageEndPacketBody Fight(Visitor visitor, RaidBossData boss, int damage, short moves = 20, short movesLeft = 0)
    {
        Assert.True(visitor.Ask<RSStageStartPacketBody>("api/stage/start", Start(boss)).bossHp > 0);
        if (moves == 0)
            visitor.Ask<PacketBody>("api/stage/skill/charge", new RQStageSkillChargePacketBody { mode = (short)StageModeType.Raid });
        clock.Pass(60);
        return End(visitor, boss, damage, moves, movesLeft);
    }

    private static RSStageEndPacketBody End(Visitor visitor, RaidBossData boss, int damage, short moves = 20, short movesLeft = 0) =>
        visitor.Ask<RSStageEndPacketBody>("api/stage/end", new RQStageEndPacketBody
        {
            stageId = (short)boss.mapid, mode = (short)StageModeType.Raid, result = 1, moveCnt = moves, leftCnt = movesLeft, totalDmg = damage,
        });

    private static List<RaidBossData> List(Visitor visitor) => visitor.Ask<RSRaidListPacketBody>("api/raid/list").raidbosss;

    private static RQBStageStartPacketBody Start(RaidBossData boss) =>
        new() { stageId = (short)boss.mapid, mode = (short)StageModeType.Raid, bossKey = boss.bossKey };
}
