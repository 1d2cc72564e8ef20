using Server.Events;
using Server.Friends;
using Server.Requests;
using Server.Store;

namespace Server.Guilds;

/// <summary>The bosses that a guild fights in a week. They come when a member wins a stage.</summary>
internal sealed class RaidBook(Call call)
{
    private const int PERCENT = 100;

    /// <summary>Seconds after which the first neighbour joins a fight; each further one takes as long again.</summary>
    private const int MARCH_TIME = 30 * 60;

    /// <summary>What a neighbour takes from a boss at most, in hundredths of his strength.</summary>
    private const int NEIGHBOURS_HIT = 4;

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

    /// <summary>A boss of the player's guild.</summary>
    public Boss? Find(long id) => guilds.FindMember(call.Citizen.Key) is { IsWaiting: 0 } member
        ? Bosses(member.Guild).FirstOrDefault(it => it.Id == id)
        : null;

    public Hit[] Hits(long boss) => [.. call.Town.Query<Hit>("SELECT boss, player, damage, fights, isRewarded FROM hit WHERE boss = @boss", new { boss })];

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
        long id = call.Town.QueryFirst<long>(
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
        return Read("id = @id", new { id })[0];
    }

    /// <summary>Takes something from a boss, but never more than he has left.</summary>
    public void Fight(Boss boss, long player, long damage)
    {
        damage = Math.Clamp(damage, 0, Left(boss));
        call.Town.Execute(
            """
            INSERT INTO hit (boss, player, damage, fights, isRewarded) VALUES (@Id, @player, @damage, 1, 0)
            ON CONFLICT DO UPDATE SET damage = damage + @damage, fights = fights + 1;
            UPDATE boss SET damage = damage + @damage WHERE id = @Id;
            UPDATE member SET point = point + @damage WHERE player = @player
            """, new { boss.Id, player, damage });
    }

    public void NoteReward(Boss boss) =>
        call.Town.Execute("UPDATE hit SET isRewarded = 1 WHERE boss = @Id AND player = @Key", new { boss.Id, call.Citizen.Key });

    public RaidLevelTable Level(int level) =>
        call.Tables.FindNullableData<RaidLevelTable>(level) ?? throw new InvalidOperationException($"Bosses have no level {level}.");

    private Boss[] Read(string condition, object values) =>
    [
        .. call.Town.Query<Boss>(
            $"SELECT id, guild, season, kind, lv, stage, damage, summoner, created, expire FROM boss WHERE {condition} ORDER BY id DESC", values),
    ];

    /// <returns>Whether anybody came.</returns>
    private bool LetNeighboursFight(Boss boss)
    {
        long last = Math.Min(call.Now, boss.Expire);
        if (Left(boss) == 0 || boss.Created + MARCH_TIME > last)
            return false;
        long[] known = [.. Hits(boss.Id).Select(it => it.Player)];
        long[] coming =
        [
            .. guilds.Members(boss.Guild).Select(it => it.Player).Where(Neighbour.Is).Order()
                .Take((int)((last - boss.Created) / MARCH_TIME)).Except(known),
        ];
        foreach (long neighbour in coming)
            Fight(boss, neighbour, StrengthOf(boss) * (1 + (neighbour + boss.Id) % NEIGHBOURS_HIT) / PERCENT);
        return coming.Length > 0;
    }
}
