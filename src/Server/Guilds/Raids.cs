using Server.Friends;
using Server.Mail;
using Server.Player;
using Server.Quests;
using Server.Stage;
using Server.Store;

namespace Server.Guilds;

/// <summary>What a player did in the last season of raids.</summary>
[Section("raids")]
public sealed class Raids
{
    /// <summary>The title of the letter with the gift for a season.</summary>
    [TextId] private const int FOR_LAST_SEASON = 4500020;

    /// <summary>The title of a letter with a boss's gift.</summary>
    [TextId] private const int FOR_A_BOSS = 4500023;
    private const int DAYS_TO_TAKE = 30;

    /// <summary>The place that stands for all below.</summary>
    private const int LAST_REWARDED = 101;

    /// <summary>Cells that a single move can hit.</summary>
    private const int MOST_HITS = 81;

    /// <summary>When the season ends in which he fought last; 0 when that is settled.</summary>
    public long season;

    /// <summary>For which guild that was.</summary>
    public long guild;

    /// <summary>When the last season ended whose gift he has.</summary>
    public long settled;

    [Operation("api/raid/list")]
    internal static RSRaidListPacketBody List(Call call)
    {
        RaidBook book = new(call);
        FriendBook people = new(call);
        long guild = new GuildBook(call).CheckMember(call).Guild;
        return new RSRaidListPacketBody
        {
            bossId = book.Kind,
            end = RaidBook.Season(call.Now).End,
            raidbosss =
            [
                .. book.Bosses(guild).Concat(book.Owing(guild)).Select(boss => Describe(call, book, people, boss)),
            ],
            lastrank = Settle(call),
        };
    }

    [Operation("api/raid/bosslog")]
    internal static RSRaidBossLogPacketBody TellFights(Call call, RQRaidBossLogPacketBody asked)
    {
        RaidBook book = new(call);
        FriendBook people = new(call);
        RaidBook.Boss boss = book.Find(asked.bossKey) ?? throw new Refusal(ResponseError.RAID_BOSS_GONE);
        return new RSRaidBossLogPacketBody
        {
            raidBossLogs =
            [
                .. book.Hits(boss.Id).OrderByDescending(it => it.Damage).Select(hit => (hit, Who: people.Introduce(hit.Player)))
                    .Where(it => it.Who != null).Select(it => new RaidBossLogData
                    {
                        userKey = it.hit.Player, userName = it.Who!.name, charId = it.Who.avatar, charlv = it.Who.charlv,
                        damage = (int)it.hit.Damage, battlecnt = (int)it.hit.Fights,
                    }),
            ],
        };
    }

    [Operation("api/raid/reward")]
    internal static RSRaidRewardPacketBody Reward(Call call, RQRaidRewardPacketBody asked)
    {
        RaidBook book = new(call);
        if (book.Find(asked.bossKey) is not { } boss || book.Left(boss) > 0 || FindHit(call, book, boss) is not { } hit)
            throw new Refusal(ResponseError.RAID_BOSS_GONE);
        if (hit.IsRewarded > 0)
            throw new Refusal(ResponseError.ALREADY_RAID_REWARD);
        return new RSRaidRewardPacketBody { received = DrawGift(call, book, boss) is { } gift ? call.GiveAll(gift.rewardId, gift.count) : [] };
    }

    /// <summary>
    /// Whoever has left a guild doesn't see its bosses any more, and may fight for another one by now. What they owe him comes
    /// by letter.
    /// </summary>
    [Tells]
    internal static void SendGifts(Call call, RSUserLobbyPacketBody lobby)
    {
        if (call.Citizen.Get<Raids>().guild == 0)
            return;
        RaidBook book = new(call);
        long own = new GuildBook(call).FindMember(call.Citizen.Key) is { IsWaiting: 0 } member ? member.Guild : 0;
        var bosses = book.FormerGuilds(own).SelectMany(guild => book.Bosses(guild).Concat(book.Owing(guild)));
        foreach (RaidBook.Boss boss in bosses.Where(boss => IsOwed(call, book, boss)))
        {
            if (DrawGift(call, book, boss) is { } gift)
                call.Mail(gift.rewardId, gift.count, FOR_A_BOSS, DAYS_TO_TAKE);
        }
    }

    [Operation("api/raid/ranklist")]
    internal static RSRaidRankListPacketBody Rank(Call call, RQRaidRankListPacketBody asked) => new RaidRanking(call, call.Now).Tell(asked.id);

    /// <summary>Whether a boss stands, or has left a gift for the player.</summary>
    internal static bool IsCalling(Call call, long guild)
    {
        RaidBook book = new(call);
        return book.Bosses(guild).Concat(book.Owing(guild)).Any(boss => book.IsStanding(boss) || IsOwed(call, book, boss));
    }

    /// <summary>The boss that a stage is about, while he stands.</summary>
    internal static RaidBook.Boss Check(Call call, long id, short stage)
    {
        RaidBook book = new(call);
        return book.Find(id) is { } boss && boss.Stage == stage && book.IsStanding(boss) ? boss : throw new Refusal(ResponseError.RAID_BOSS_GONE);
    }

    /// <summary>
    /// Counts what a fight took from its boss, as the player saw him. It began in time: others may have beaten him since, he may
    /// have moved on, or the guild has sent the player away.
    /// </summary>
    /// <returns>Whether he still stood when the player left him.</returns>
    internal static bool NoteFight(Call call, OpenPlay play, int moves, int damage)
    {
        RaidBook book = new(call);
        call.Report(QuestSubType.CoopMissionPlay);
        if (book.Meet(play.boss) is not { } boss)
            return false;
        damage = (int)Math.Min(play.bossLife, Math.Min(damage, moves * MOST_HITS * HitOf(call, boss)));
        call.Report(QuestSubType.SeasonContribution, (int)Math.Clamp(damage, 0, book.StrengthOf(boss)));
        // A fight can outlast its season, whose gift waits until he looks, if he hasn't got it yet.
        Raids own = call.Citizen.Get<Raids>();
        if (boss.Season > call.Now || boss.Season > own.settled)
        {
            if (own.season != boss.Season)
                Settle(call);
            (own.season, own.guild) = (boss.Season, boss.Guild);
        }
        book.Fight(boss, call.Citizen.Key, damage);
        return damage < play.bossLife;
    }

    /// <summary>Draws a gift, which a boss gives to each player once.</summary>
    private static RaidRewardTable? DrawGift(Call call, RaidBook book, RaidBook.Boss boss)
    {
        book.NoteReward(boss);
        RaidLevelTable level = book.Level((int)boss.Lv);
        return call.Tables.FindNullableData<RaidRewardTable>(level.rewardMin + call.Dice.Next(level.rewardMax - level.rewardMin + 1));
    }

    /// <summary>Sends the gift for a season that is over.</summary>
    /// <returns>The guild's place in it, the one time that it is told.</returns>
    private static int Settle(Call call)
    {
        Raids own = call.Citizen.Get<Raids>();
        if (own.season == 0 || own.season > call.Now)
            return 0;
        int rank = new RaidRanking(call, own.season - 1).RankOf(own.guild);
        (own.settled, own.season) = (own.season, 0);
        if (rank > 0 && call.Tables.FindNullableData<RaidRankingRewardTable>(Math.Min(rank, LAST_REWARDED)) is { } row)
            call.Mail(row.rewardId, row.rewardCount, FOR_LAST_SEASON, DAYS_TO_TAKE);
        return rank;
    }

    /// <summary>What a single hit takes from a boss with the helper who came along last.</summary>
    private static int HitOf(Call call, RaidBook.Boss boss)
    {
        short helper = call.Citizen.Get<Profile>().buddy;
        int level = call.Belongings.helpers.TryGetValue(helper, out var known) ? known.level : 0;
        return call.Tables.GetRaidDamage(helper, level, (int)boss.Kind, useSkill: true, out _);
    }

    private static bool IsOwed(Call call, RaidBook book, RaidBook.Boss boss) =>
        book.Left(boss) == 0 && FindHit(call, book, boss) is { IsRewarded: 0 };

    /// <summary>What the player did to a boss, if he has fought him.</summary>
    private static RaidBook.Hit? FindHit(Call call, RaidBook book, RaidBook.Boss boss) =>
        book.Hits(boss.Id).FirstOrDefault(it => it.Player == call.Citizen.Key);

    private static RaidBossData Describe(Call call, RaidBook book, FriendBook people, RaidBook.Boss boss)
    {
        RaidBook.Hit? mine = FindHit(call, book, boss);
        long left = book.Left(boss);
        return new RaidBossData
        {
            bossKey = boss.Id, season = boss.Season, bossId = (short)boss.Kind, lv = (short)boss.Lv, mapid = (int)boss.Stage,
            maxHp = book.StrengthOf(boss), remainHp = left, damageSum = boss.Damage, created = boss.Created, expire = boss.Expire,
            summoner = people.Introduce(boss.Summoner)?.name ?? "", part = mine != null, rewarded = mine is { IsRewarded: > 0 },
            result = (short)(left == 0 ? 1 : boss.Expire > call.Now ? 0 : 2),
        };
    }
}
