using Server.Events;
using Server.Friends;
using Server.Store;

namespace Server.Guilds;

/// <summary>The bosses that a guild fights in a week. They come when a member wins a stage.</summary>
internal sealed class RaidBook(Call call)
{
    private const int PERCENT = 100;

    private const long DAY = 24 * 60 * 60;

    /// <summary>What all neighbours take from a boss in a day. The rest waits for players.</summary>
    private const double NEIGHBOURS_SHARE = 2 / 3.0;

    private readonly GuildBook guilds = new(call);

    public sealed record Boss(
        long Id, long Guild, long Season, long Kind, long Lv, long Stage, long Damage, long Summoner, long Created, long Expire);

    public sealed record Hit(long Boss, long Player, long Damage, long Fights, long IsRewarded);

    public static (long Begin, long End) Season(long moment) => Calendar.WeekOf(moment);

    /// <summary>Whose turn it is this week.</summary>
    public int Kind
    {
        get
        {
            RaidBossTable[] bosses = [.. call.Tables.Rows<RaidBossTable>()];
            (long begin, long end) = Season(call.Now);
            return bosses[begin / (end - begin) % bosses.Length].bossId;
        }
    }

    public Boss[] Bosses(long guild)
    {
        Boss[] bosses = Read("guild = @guild AND season = @End", new { guild, Season(call.Now).End });
        return bosses.Any(LetNeighboursFight) ? Read("guild = @guild AND season = @End", new { guild, Season(call.Now).End }) : bosses;
    }

    /// <summary>Those beaten in the week before that still owe the player his gift.</summary>
    public Boss[] Owing(long guild) =>
    [
        .. Read(
            "guild = @guild AND season = @Begin AND id IN (SELECT boss FROM hit WHERE player = @Key AND NOT isRewarded)",
            new { guild, Season(call.Now).Begin, call.Citizen.Key }).Where(boss => Left(boss) == 0),
    ];

    /// <summary>Guilds whose bosses, of this week or the one before, may still owe the player a gift.</summary>
    /// <param name="own">The one where he is now, and sees them himself.</param>
    public IReadOnlyList<long> FormerGuilds(long own)
    {
        (long begin, long end) = Season(call.Now);
        return call.Database.Query<long>(
            """
            SELECT DISTINCT guild FROM boss
            WHERE season IN (@begin, @end) AND guild <> @own AND EXISTS (SELECT 1 FROM hit WHERE boss = id AND player = @Key AND NOT isRewarded)
            """, new { begin, end, own, call.Citizen.Key });
    }

    /// <summary>A boss of the player's guild.</summary>
    public Boss? Find(long id) => guilds.FindMember(call.Citizen.Key) is { IsWaiting: 0 } member
        ? Bosses(member.Guild).Concat(Owing(member.Guild)).FirstOrDefault(it => it.Id == id)
        : null;

    /// <summary>A boss of any guild, after all neighbours who have come by now.</summary>
    public Boss? Meet(long id)
    {
        Boss? boss = Read("id = @id", new { id }).FirstOrDefault();
        return boss != null && LetNeighboursFight(boss) ? Read("id = @id", new { id })[0] : boss;
    }

    public Hit[] Hits(long boss) => [.. call.Database.Query<Hit>("SELECT boss, player, damage, fights, isRewarded FROM hit WHERE boss = @boss", new { boss })];

    public long StrengthOf(Boss boss) => Level((int)boss.Lv).bossHP;

    public long Left(Boss boss) => Math.Max(0, StrengthOf(boss) - boss.Damage);

    public bool IsStanding(Boss boss) => Left(boss) > 0 && boss.Expire > call.Now;

    /// <summary>After a won stage a boss may turn up, unless there is one.</summary>
    public Boss? Summon()
    {
        if (guilds.FindMember(call.Citizen.Key) is not { IsWaiting: 0 } member)
            return null;
        Boss[] before = Bosses(member.Guild);
        int strongest = call.Tables.Rows<RaidLevelTable>().Max(row => row.index);
        RaidLevelTable level = Level(Math.Min(strongest, before.Count(it => Left(it) == 0) + 1));
        if (before.Any(IsStanding) || call.Dice.Next(PERCENT) >= level.appearRate)
            return null;
        int kind = Kind;
        RaidStageTable[] stages = [.. call.Tables.Rows<RaidStageTable>().Where(row => row.bossId == kind)];
        long end = Season(call.Now).End;
        long id = call.Database.QueryFirst<long>(
            """
            INSERT INTO boss (guild, season, kind, lv, stage, damage, summoner, created, expire)
            VALUES (@Guild, @end, @kind, @index, @stage, 0, @Key, @Now, @expire) RETURNING id
            """,
            new
            {
                member.Guild,
                end,
                kind,
                level.index,
                stage = stages[call.Dice.Next(stages.Length)].index,
                call.Citizen.Key,
                call.Now,
                expire = Math.Min(end, call.Now + level.expire),
            });
        Board.Announce(call, member.Guild, call.Citizen.Key, Board.BOSS_FOUND);
        return Read("id = @id", new { id })[0];
    }

    /// <summary>Takes something from a boss. Of two who beat him at the same time, both have done so, but he falls once.</summary>
    /// <param name="moment">When it was, if not just now.</param>
    public void Fight(Boss boss, long player, long damage, long? moment = null)
    {
        damage = Math.Max(0, damage);
        long strength = StrengthOf(boss);
        call.Database.Execute(
            """
            INSERT INTO hit (boss, player, damage, fights, isRewarded) VALUES (@Id, @player, @damage, 1, 0)
            ON CONFLICT DO UPDATE SET damage = damage + @damage, fights = fights + 1;
            UPDATE member SET point = point + @damage WHERE player = @player AND guild = @Guild
            """, new { boss.Id, boss.Guild, player, damage });
        long taken = call.Database.QueryFirst<long>(
            "UPDATE boss SET damage = MIN(damage + @damage, @strength) WHERE id = @Id AND damage < @strength RETURNING damage",
            new { boss.Id, damage, strength });
        if (taken == strength)
            Board.Announce(call, boss.Guild, player, Board.BOSS_BEATEN, moment);
    }

    public void NoteReward(Boss boss) =>
        call.Database.Execute("UPDATE hit SET isRewarded = 1 WHERE boss = @Id AND player = @Key", new { boss.Id, call.Citizen.Key });

    public RaidLevelTable Level(int level) =>
        call.Tables.FindNullableData<RaidLevelTable>(level) ?? throw new InvalidOperationException($"Bosses have no level {level}.");

    private Boss[] Read(string condition, object values) =>
    [
        .. call.Database.Query<Boss>(
            $"SELECT id, guild, season, kind, lv, stage, damage, summoner, created, expire FROM boss WHERE {condition} ORDER BY id DESC", values),
    ];

    /// <returns>Whether anybody came.</returns>
    private bool LetNeighboursFight(Boss boss)
    {
        if (Left(boss) == 0)
            return false;
        long last = Math.Min(call.Now, boss.Expire);
        HashSet<long> known = [.. Hits(boss.Id).Select(it => it.Player)];
        var members = guilds.Members(boss.Guild).Where(it => it.IsWaiting == 0).ToDictionary(it => it.Player, it => it.Time);
        Neighbour[] all = [.. call.Tables.Own<Neighbour>().Where(it => members.ContainsKey(it.Key)).OrderBy(it => it.Whim(boss.Id, 0, int.MaxValue))];
        long pause = DAY / (all.Length + 1);
        var coming = all.Select((it, before) => (Who: it, Time: Math.Max(boss.Created + (before + 1) * pause, members[it.Key])))
            .Where(it => it.Time <= last && !known.Contains(it.Who.Key)).OrderBy(it => it.Time).ToArray();
        foreach ((Neighbour neighbour, long moment) in coming)
        {
            // Of two, one takes twice as much as the other.
            double share = StrengthOf(boss) * NEIGHBOURS_SHARE / all.Length * (2 + neighbour.Whim(boss.Id, 1, 3)) / 3;
            Fight(boss, neighbour.Key, Math.Min(Left(boss), (long)Math.Ceiling(share)), moment);
        }
        return coming.Length > 0;
    }
}
