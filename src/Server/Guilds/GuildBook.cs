using Server.Friends;
using Server.Store;

namespace Server.Guilds;

/// <summary>The town's guilds and who belongs to them.</summary>
internal sealed class GuildBook
{
    private const string FIELDS = "id, name, badge, leader, memo, notice, joinLv, joinType, language";

    private readonly Call call;
    private readonly FriendBook people;

    /// <summary>How many are in a guild.</summary>
    private readonly string standing;

    public GuildBook(Call call)
    {
        this.call = call;
        people = new FriendBook(call);
        // A town can be opened without the neighbours who joined guilds there before.
        string seen = call.Options.HasTownsfolk ? "" : $"AND player < {Neighbour.FIRST_KEY}";
        standing = $"(SELECT COUNT(*) FROM member WHERE guild = id AND NOT isWaiting {seen}) AS members";
        if (!call.Database.QueryFirst<bool>("SELECT EXISTS (SELECT 1 FROM guild)"))
            LetNeighboursFound();
    }

    public sealed record Guild(
        long Id, string Name, long Badge, long Leader, string Memo, string Notice, long JoinLv, long JoinType, long Language, long Members);

    public sealed record Member(long Player, long Guild, long IsWaiting, long Point, long Time);

    public Guild? Find(long id) => call.Database.QueryFirst<Guild>($"SELECT {FIELDS}, {standing} FROM guild WHERE id = @id", new { id });

    public IReadOnlyList<Guild> FindAll(IEnumerable<long> ids) => call.Database.Query<Guild>(
        $"SELECT {FIELDS}, {standing} FROM guild WHERE id IN (SELECT value FROM json_each(@ids))", new { ids = $"[{string.Join(',', ids)}]" });

    public Guild? FindByName(string name) =>
        call.Database.QueryFirst<Guild>($"SELECT {FIELDS}, {standing} FROM guild WHERE folded = @folded", new { folded = Citizens.Fold(name) });

    /// <summary>Those with room, the liveliest first. Neighbours may have left the town, and their guilds stand empty.</summary>
    public IEnumerable<Guild> FindWithRoom(int most, int count)
    {
        var ids = call.Database.Query<long>(
            """
            SELECT guild FROM member GROUP BY guild HAVING COUNT(*) FILTER (WHERE NOT isWaiting) < @most
            ORDER BY TOTAL(point) DESC, COUNT(*) DESC LIMIT @count
            """, new { most, count });
        var known = FindAll(ids).ToDictionary(it => it.Id);
        return ids.Select(id => known[id]).Where(guild => people.Introduce(guild.Leader) != null);
    }

    public Member? FindMember(long player) => call.Database.QueryFirst<Member>(
        "SELECT player, guild, isWaiting, point, time FROM member WHERE player = @player", new { player });

    public Member[] Members(long guild) =>
        [.. call.Database.Query<Member>("SELECT player, guild, isWaiting, point, time FROM member WHERE guild = @guild ORDER BY point DESC, time", new { guild })];

    public long Found(string name, int badge, long leader, string memo, int joinLv, short joinType, short language)
    {
        long id = call.Database.QueryFirst<long>(
            """
            INSERT INTO guild (name, folded, badge, leader, memo, notice, joinLv, joinType, language)
            VALUES (@name, @folded, @badge, @leader, @memo, '', @joinLv, @joinType, @language) RETURNING id
            """, new { name, folded = Citizens.Fold(name), badge, leader, memo, joinLv, joinType, language });
        Add(leader, id, isWaiting: false);
        return id;
    }

    /// <param name="moment">When he came, if not just now.</param>
    public void Add(long player, long guild, bool isWaiting, long? moment = null) => call.Database.Execute(
        "INSERT OR REPLACE INTO member (player, guild, isWaiting, point, time) VALUES (@player, @guild, @isWaiting, 0, @time)",
        new { player, guild, isWaiting, time = moment ?? call.Now });

    public void Remove(long player) => call.Database.Execute("DELETE FROM member WHERE player = @player", new { player });

    public void Dissolve(long guild) => call.Database.Execute(
        "DELETE FROM member WHERE guild = @guild; DELETE FROM line WHERE guild = @guild; DELETE FROM guild WHERE id = @guild", new { guild });

    public GuildData Describe(Guild guild) => new()
    {
        id = guild.Id, name = guild.Name, badge = (int)guild.Badge, leader = guild.Leader, leaderName = people.Introduce(guild.Leader)?.name ?? "",
        memo = guild.Memo, notice = guild.Notice, joinLv = (int)guild.JoinLv, joinType = (short)guild.JoinType, language = (short)guild.Language,
        memberCnt = (short)guild.Members, point = Members(guild.Id).Where(it => it.IsWaiting == 0).Sum(PointsOf),
    };

    /// <param name="spoke">When he last wrote on the guild's board; 0 if he never did.</param>
    public GuildMemberData? Describe(Member member, long spoke) => people.Introduce(member.Player) is not { } who ? null : new GuildMemberData
    {
        userKey = member.Player, name = who.name, charId = who.avatar, departmentId = member.Guild, point = PointsOf(member),
        finalStage = who.lastStage, time = FriendBook.LastSeen(who, Math.Max(member.Time, spoke)),
        state = (short)(member.IsWaiting > 0 ? GuildState.Waiting : GuildState.Joined),
    };

    private int PointsOf(Member member) => (int)(member.Point + RaidRanking.UnseenOf(call, member.Player).All);

    private void LetNeighboursFound()
    {
        foreach (NeighbourGuild guild in call.Tables.Own<NeighbourGuild>())
        {
            Neighbour[] members = [.. call.Tables.Own<Neighbour>().Where(it => it.guild == guild.index)];
            long id = Found(guild.name, guild.badge, members[^1].Key, guild.memo, guild.joinLv, guild.joinType, guild.language);
            call.Database.Execute("UPDATE guild SET notice = @notice WHERE id = @id", new { guild.notice, id });
            foreach (Neighbour member in members[..^1])
                Add(member.Key, id, isWaiting: false);
        }
        // They have been there for long.
        call.Database.Execute("UPDATE member SET time = 0");
    }
}
