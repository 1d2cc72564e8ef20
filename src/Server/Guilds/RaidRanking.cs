using Server.Account;
using Server.Friends;
using Server.Store;

namespace Server.Guilds;

/// <summary>
/// Who took most from the bosses of a season. Guilds of neighbours fight every week, also when no player is there to see it.
/// </summary>
internal sealed class RaidRanking
{
    private const int SHOWN = 100;

    /// <summary>What the liveliest neighbour takes in a season.</summary>
    private const int MOST = 3500;
    private const double BEND = 20;

    private readonly Call call;
    private readonly Place[] players;
    private readonly Place[] guilds;

    /// <summary>Guilds that haven't been disbanded since.</summary>
    private readonly HashSet<long> standing;

    public RaidRanking(Call call, long moment)
    {
        this.call = call;
        (long begin, long end) = RaidBook.Season(moment);
        standing = [.. call.Database.Query<long>("SELECT id FROM guild")];
        // Whatever somebody takes counts for the guild that met the boss, even if he leaves it.
        var fights = call.Database.Query<Fight>("SELECT player, guild, hit.damage FROM hit JOIN boss ON id = boss WHERE season = @end", new { end });
        var homes = call.Database.Query<Place>("SELECT player, guild FROM member WHERE NOT isWaiting").ToDictionary(it => it.Who, it => it.Point);
        Fight[] all =
        [
            .. fights,
            .. call.Tables.Own<Neighbour>().Where(it => it.guild > 0 && homes.ContainsKey(it.Key))
                .Select(it => new Fight(it.Key, homes[it.Key], UnseenOf(it, call.Now, begin, end))),
        ];
        players = Order(all.GroupBy(it => it.Player, it => it.Damage));
        guilds = Order(all.Where(it => it.Guild > 0).GroupBy(it => it.Guild, it => it.Damage));
    }

    /// <summary>What somebody has taken from bosses since the town was founded, and this week's part of it.</summary>
    public static (long All, long ThisWeek) PointsOf(Call call, long player)
    {
        Points seen = call.Database.QueryFirst<Points>(
            """
            SELECT COALESCE(SUM(hit.damage), 0) AS "all", COALESCE(SUM(hit.damage) FILTER (WHERE season = @End), 0) AS thisWeek
            FROM hit JOIN boss ON id = boss WHERE player = @player
            """, new { player, RaidBook.Season(call.Now).End })!;
        (long all, long thisWeek) = UnseenOf(call, player);
        return (seen.All + all, seen.ThisWeek + thisWeek);
    }

    /// <summary>What a neighbour has taken from bosses of his own guild that no player met.</summary>
    public static (long All, long ThisWeek) UnseenOf(Call call, long player)
    {
        if (new FriendBook(call).FindNeighbour(player) is not { guild: > 0 } neighbour)
            return default;
        (long begin, long end) = RaidBook.Season(call.Now);
        long thisWeek = UnseenOf(neighbour, call.Now, begin, end), all = thisWeek, founded = call.Founded;
        for (long week = end - begin, before = begin; before > founded; before -= week)
            all += UnseenOf(neighbour, before, before - week, before);
        return (all, thisWeek);
    }

    /// <summary>From 1; 0 for a guild that took nothing. One that was disbanded has a place, but holds none.</summary>
    public int RankOf(long guild) =>
        Array.FindIndex(guilds, it => it.Who == guild) is >= 0 and var ahead ? guilds.Take(ahead).Count(it => standing.Contains(it.Who)) + 1 : 0;

    public RSRaidRankListPacketBody Tell(long guild)
    {
        FriendBook people = new(call);
        Place[] best = [.. guilds.Where(it => standing.Contains(it.Who)).Take(SHOWN)];
        var known = new GuildBook(call).FindAll(best.Select(it => it.Who)).ToDictionary(it => it.Id);
        int mine = Array.FindIndex(players, it => it.Who == call.Citizen.Key);
        return new RSRaidRankListPacketBody
        {
            deptRank = RankOf(guild),
            deptPoint = (int)(guilds.FirstOrDefault(it => it.Who == guild)?.Point ?? 0),
            userRank = mine + 1,
            userPoint = mine < 0 ? 0 : (int)players[mine].Point,
            top100 = [.. best.Select((place, i) => Describe(known[place.Who], place, i + 1))],
            usertop100 = [.. players.Take(SHOWN).Select((place, i) => Describe(people, place, i + 1)).OfType<UserRankData>()],
        };
    }

    private static Place[] Order(IEnumerable<IGrouping<long, long>> damage) =>
        [.. damage.Select(it => new Place(it.Key, it.Sum())).Where(it => it.Point > 0).OrderByDescending(it => it.Point).ThenBy(it => it.Who)];

    private static int UnseenOf(Neighbour neighbour, long now, long begin, long end) => neighbour.DoneBy(now, begin, end, MOST, BEND);

    private static GuildRankData Describe(GuildBook.Guild guild, Place place, int rank) => new()
    {
        rank = rank, id = guild.Id, name = guild.Name, memberCnt = (int)guild.Members, point = (int)place.Point, badge = (int)guild.Badge,
        joinType = (short)guild.JoinType, language = (short)guild.Language,
    };

    private UserRankData? Describe(FriendBook people, Place place, int rank) => people.Introduce(place.Who) is not { } who ? null : new UserRankData
    {
        rank = rank, userKey = place.Who, name = who.name, avatar = who.avatar, point = (int)place.Point, country = CountryOf(people, place.Who),
    };

    /// <summary>Neighbours are at home where their guild is. Those who came without one live where people speak as they do.</summary>
    private string CountryOf(FriendBook people, long who) => people.FindNeighbour(who) is { } neighbour
        ? call.Tables.Own<NeighbourGuild>()
            .FirstOrDefault(it => neighbour.guild > 0 ? it.index == neighbour.guild : it.language == neighbour.language)?.country ?? ""
        : call.Citizens.Find(who)?.Get<Papers>().country.ToUpperInvariant() ?? "";

    private sealed record Place(long Who, long Point);

    private sealed record Fight(long Player, long Guild, long Damage);

    private sealed record Points(long All, long ThisWeek);
}
