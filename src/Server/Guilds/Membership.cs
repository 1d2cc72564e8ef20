using Server.Friends;
using Server.Mail;
using Server.Player;
using Server.Quests;
using Server.Store;

namespace Server.Guilds;

/// <summary>Joining a guild counts for quests once, whoever let the player in.</summary>
[Section("joined")]
public sealed class Joined
{
    /// <summary>The last one that counted.</summary>
    public long guild;

    internal static void Count(Call call, long guild)
    {
        Joined own = call.Citizen.Get<Joined>();
        if (own.guild == guild)
            return;
        own.guild = guild;
        call.Report(QuestSubType.JoinDepratment);
    }
}

/// <summary>Founds guilds, joins them and leaves them.</summary>
internal static class Membership
{
    private const int RECOMMENDED = 40;
    private const int DAYS_TO_ANSWER = 7;

    [Operation("api/department/create")]
    public static RSGuildCreatePacketBody Found(Call call, RQGuildCreatePacketBody asked)
    {
        GuildBook book = new(call);
        if (book.FindMember(call.Citizen.Key) is { IsWaiting: 0 })
            throw new Refusal(ResponseError.NOT_ALLOWED_ACCESS);
        string name = CheckName(call, book, asked.name);
        CheckLooks(call, asked.badge, asked.language);
        CheckDoor(call, asked.joinType, asked.joinLv);
        call.Pay(call.Tables.ContentsConf!.teamMakeCost);
        long id = book.Found(name, asked.badge, call.Citizen.Key, asked.memo.Clean(), asked.joinLv, asked.joinType, asked.language);
        Joined.Count(call, id);
        return new RSGuildCreatePacketBody
        {
            departmentId = id, gold = call.Belongings.CountOf((int)GoodsType.Gold), diamond = call.Belongings.CountOf((int)GoodsType.Diamond),
        };
    }

    [Operation("api/department/recommend")]
    public static RSGuildRecommendPacketBody Recommend(Call call)
    {
        GuildBook book = new(call);
        return new RSGuildRecommendPacketBody
        {
            departmentData = [.. book.FindWithRoom(call.Tables.ContentsConf!.teamMemberLimit, RECOMMENDED)
                .Where(it => it.Language == call.Language || !Neighbour.Is(it.Leader)).Select(book.Describe)],
        };
    }

    [Operation("api/department/find")]
    public static RSGuildFindPacketBody Find(Call call, RQGuildFindPacketBody asked)
    {
        GuildBook book = new(call);
        return new RSGuildFindPacketBody { departmentData = book.Describe(book.FindByName(asked.name) ?? throw new Refusal(ResponseError.NOT_EXIST_GUILD)) };
    }

    [Operation("api/department/getinfo")]
    public static RSGuildGetInfoPacketBody Tell(Call call, RQGuildGetInfoPacketBody asked)
    {
        GuildBook book = new(call);
        Applicants.Come(call, book);
        GuildBook.Guild guild = book.Find(asked.id) ?? throw new Refusal(ResponseError.NOT_EXIST_GUILD);
        bool isLeader = guild.Leader == call.Citizen.Key;
        Dictionary<long, long> spoke = Board.LastTimes(call, guild.Id);
        return new RSGuildGetInfoPacketBody
        {
            departmentData = book.Describe(guild),
            management = isLeader,
            // Who waits is his and the leader's business.
            members =
            [
                .. book.Members(guild.Id).Where(it => isLeader || it.IsWaiting == 0 || it.Player == call.Citizen.Key)
                    .Select(it => book.Describe(it, spoke.GetValueOrDefault(it.Player))).OfType<GuildMemberData>(),
            ],
        };
    }

    [Operation("api/department/request")]
    public static RSGuildRequestPacketBody Join(Call call, RQGuildRequestPacketBody asked)
    {
        GuildBook book = new(call);
        GuildBook.Guild guild = CheckRoom(call, book, asked.id);
        if (call.Citizen.FinalStage - Citizen.NO_STAGE + 1 < guild.JoinLv)
            throw new Refusal(ResponseError.GUILD_JOINLEVEL_NOT_ENOUGH);
        if (book.FindMember(call.Citizen.Key) is { IsWaiting: 0 })
            throw new Refusal(ResponseError.NOT_ALLOWED_ACCESS);
        if (guild.JoinType > 0)
        {
            book.Add(call.Citizen.Key, guild.Id, isWaiting: true);
            return new RSGuildRequestPacketBody { success = true };
        }
        Applicants.Let(call, book, guild, call.Citizen.Key);
        Joined.Count(call, guild.Id);
        return new RSGuildRequestPacketBody { success = true };
    }

    [Operation("api/department/cancel")]
    public static void Cancel(Call call)
    {
        GuildBook book = new(call);
        if (book.FindMember(call.Citizen.Key) is not { } member)
            return;
        if (member.IsWaiting == 0)
            throw new Refusal(ResponseError.NOT_ALLOWED_ACCESS);
        book.Remove(call.Citizen.Key);
    }

    [Operation("api/department/withdraw")]
    public static void Leave(Call call)
    {
        GuildBook book = new(call);
        if (book.FindMember(call.Citizen.Key) is not { } member)
            return;
        if (book.Find(member.Guild)?.Leader == call.Citizen.Key)
            throw new Refusal(ResponseError.GUILDLEADER_WITHDRAW);
        book.Remove(call.Citizen.Key);
        if (member.IsWaiting == 0)
            Board.Announce(call, member.Guild, call.Citizen.Key, Board.LEFT);
    }

    [Operation("api/department/invite")]
    public static void Invite(Call call, RQGuildInvitePacketBody asked)
    {
        GuildBook book = new(call);
        GuildBook.Member me = book.CheckMember(call);
        CheckRoom(call, book, me.Guild);
        if (new FriendBook(call).FindNeighbour(asked.inviteuserKey) != null && book.FindMember(asked.inviteuserKey) == null)
        {
            Applicants.Let(call, book, book.Find(me.Guild)!, asked.inviteuserKey);
            return;
        }
        if (call.Citizens.Find(asked.inviteuserKey) == null || book.FindMember(asked.inviteuserKey) is { IsWaiting: 0 })
            throw new Refusal(ResponseError.GUILD_INVITE_FAIL);
        call.InviteTo(asked.inviteuserKey, me.Guild, DAYS_TO_ANSWER);
    }

    [Operation("api/department/inviteinfo")]
    public static RSGuildInviteInfoPacketBody OpenInvitation(Call call, RQGuildInviteInfoPacketBody asked)
    {
        GuildBook book = new(call);
        if (call.FindLetter(asked.mailId) is not { } letter || !long.TryParse(letter.content, out long id) || book.Find(id) is not { } guild)
            throw new Refusal(ResponseError.NOT_EXIST_GUILD);
        call.RemoveLetter(letter.id);
        return new RSGuildInviteInfoPacketBody { name = new FriendBook(call).Describe(letter.sender)?.name ?? "", departmentData = book.Describe(guild) };
    }

    [Tells]
    public static void Tell(Call call, RSUserLobbyPacketBody lobby)
    {
        GuildBook book = new(call);
        Applicants.Come(call, book);
        lobby.departmentState = (short)GuildState.None;
        if (book.FindMember(call.Citizen.Key) is not { } member || book.Find(member.Guild) is not { } guild)
            return;
        lobby.departmentData = book.Describe(guild);
        lobby.departmentState = (short)(member.IsWaiting > 0 ? GuildState.Waiting : GuildState.Joined);
        lobby.departmentRequest = guild.Leader == call.Citizen.Key && book.Members(guild.Id).Any(it => it.IsWaiting > 0);
        if (member.IsWaiting == 0)
        {
            Joined.Count(call, guild.Id);
            lobby.deptChatTime = Board.LastTime(call, guild.Id);
            lobby.departmentRaid = Raids.IsCalling(call, guild.Id);
        }
        lobby.departmentheartRT = call.Citizen.Get<BoardManners>().nextAsk;
    }

    extension(GuildBook book)
    {
        /// <summary>The player as a member of his guild, or a refusal.</summary>
        public GuildBook.Member CheckMember(Call call) =>
            book.FindMember(call.Citizen.Key) is { IsWaiting: 0 } member ? member : throw new Refusal(ResponseError.NOT_EXIST_GUILD);
    }

    public static string CheckName(Call call, GuildBook book, string asked)
    {
        string name = asked.Trim();
        if (!call.IsGoodName(name))
            throw new Refusal(ResponseError.UNAVAILABLE_NICKNAME);
        return book.FindByName(name) == null ? name : throw new Refusal(ResponseError.ALREADY_EXIST_GUILD_NAME);
    }

    public static void CheckLooks(Call call, int badge, short language)
    {
        if (call.Tables.FindNullableData<GuildBadgeTable>(badge) == null || language < 0 || language >= call.Tables.Rows<GuildLanguageTable>().Count())
            throw new Refusal(ResponseError.NOT_ALLOWED_ACCESS);
    }

    /// <summary>A guild is open or wants to be asked, and no stage that it wants is further than the last.</summary>
    public static void CheckDoor(Call call, short joinType, int joinLv)
    {
        if (joinType is not (0 or 1) || joinLv < 0 || joinLv > call.Tables.GetNormalMaxStage() - Citizen.NO_STAGE)
            throw new Refusal(ResponseError.NOT_ALLOWED_ACCESS);
    }

    public static GuildBook.Guild CheckRoom(Call call, GuildBook book, long id)
    {
        GuildBook.Guild guild = book.Find(id) ?? throw new Refusal(ResponseError.NOT_EXIST_GUILD);
        return guild.Members < call.Tables.ContentsConf!.teamMemberLimit ? guild : throw new Refusal(ResponseError.GUILDMEMBER_FULL);
    }
}
