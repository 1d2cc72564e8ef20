using Bench;
using Server.Guilds;

namespace Tests.Server.Guilds;

public class GuildTests : TownTest
{
    private const int HEART = (int)GoodsType.Heart;
    private const int JOIN_A_GUILD = 2840;

    [Fact]
    public void AGuildIsFoundedJoinedAndLed()
    {
        Visitor fern = new Visitor(world).SignIn(), moss = new Visitor(world, "another device").SignIn();
        RQGuildCreatePacketBody plan = new() { name = "Moss & Fern", badge = 1, joinType = 1, language = 1 };
        long id = fern.Ask<RSGuildCreatePacketBody>("api/department/create", plan).departmentId;
        Assert.Equal(ResponseError.NOT_ALLOWED_ACCESS, fern.CodeOf("api/department/create", plan));
        Assert.Equal(
            id, moss.Ask<RSGuildFindPacketBody>("api/department/find", new RQGuildFindPacketBody { name = "MOSS & FERN" }).departmentData!.id);

        moss.Ask<PacketBody>("api/department/request", new RQGuildRequestPacketBody { id = id });
        Assert.Equal(3, Lobby(moss).departmentState);
        Assert.True(Lobby(fern).departmentRequest);
        Assert.Equal(ResponseError.NOT_EXIST_GUILD, moss.CodeOf("api/department/boardall", new RQGuildChatAllPacketBody { id = id }));
        fern.Ask<PacketBody>("api/department/approve", new RQGuildApprovePacketBody { id = id, departmentUserKey = moss.Known.userKey });
        Assert.Equal(2, Lobby(moss).departmentState);
        Assert.Equal(
            ResponseError.NOT_ALLOWED_ACCESS, moss.CodeOf("api/department/noticechange", new RQGuildNoticeChangePacketBody { notice = "Mine now" }));

        Assert.Equal(ResponseError.GUILDLEADER_WITHDRAW, fern.CodeOf("api/department/withdraw", new PacketBody()));
        Assert.Equal(ResponseError.GUILDLEADER_WITHDRAW, fern.CodeOf("api/user/withdraw", new PacketBody()));
        fern.Ask<PacketBody>("api/department/delegation", new RQGuildDelegationPacketBody { departmentUserKey = moss.Known.userKey });
        fern.Ask<PacketBody>("api/department/withdraw");
        Assert.Equal(1, Lobby(fern).departmentState);
        moss.Ask<PacketBody>("api/department/defuse", new RQGuildDefusePacketBody { id = id });
        Assert.Equal(ResponseError.NOT_EXIST_GUILD, fern.CodeOf("api/department/getinfo", new RQGuildGetInfoPacketBody { id = id }));
    }

    [Fact]
    public void MembersHelpEachOtherWithHearts()
    {
        Visitor fern = new Visitor(world).SignIn(), moss = new Visitor(world, "another device").SignIn();
        long id = fern.Ask<RSGuildCreatePacketBody>("api/department/create", new RQGuildCreatePacketBody { name = "Two", badge = 1 }).departmentId;
        fern.Ask<PacketBody>("api/department/invite", new RQGuildInvitePacketBody { id = id, inviteuserKey = moss.Known.userKey });
        Letter letter = Letters(moss).Single(it => it.type == 4);
        Assert.Equal(
            id, moss.Ask<RSGuildInviteInfoPacketBody>("api/department/inviteinfo", new RQGuildInviteInfoPacketBody { mailId = letter.id }).departmentData!.id);
        moss.Ask<PacketBody>("api/department/request", new RQGuildRequestPacketBody { id = id });

        RQGuildChatSendPacketBody plea = new() { id = id, type = 2, msg = "1021049" };
        GuildChatData line = Assert.Single(fern.Ask<RSGuildChatSendPacketBody>("api/department/boardsend", plea).heartMsg);
        Assert.Equal(ResponseError.GUILD_HEARTHELP_ERROR, fern.CodeOf("api/department/boardsend", plea));
        RQGuildHeartHelpPacketBody help = new() { id = id, helpuserKey = line.userKey, helptime = line.time };
        Assert.Equal(ResponseError.GUILD_HEARTHELP_ERROR, fern.CodeOf("api/department/hearthelp", help));
        clock.Pass(5);
        moss.Ask<PacketBody>("api/department/hearthelp", help);
        Assert.Equal(ResponseError.GUILD_HEARTHELP_ERROR, moss.CodeOf("api/department/hearthelp", help));
        Assert.Single(Letters(fern), it => it.itemId == HEART);
        // To whoever gave it, it is no news.
        Assert.Equal((line.time, line.time + 5), (Lobby(moss).deptChatTime, Lobby(fern).deptChatTime));

        // It comes by itself as soon as there is room for it, and once.
        Assert.Empty(ReceivedBy(fern));
        fern.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = GameTables.FIRST_STAGE });
        Assert.Equal((HEART, 1, 5L), ReceivedBy(fern) is [var heart] ? (heart.itemId, heart.quantity, heart.total) : default);
        Assert.Empty(ReceivedBy(fern));
        Assert.DoesNotContain(Letters(fern), it => it.itemId == HEART);

        static RewardItem[] ReceivedBy(Visitor visitor) =>
            visitor.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).heartreceived;
    }

    [Fact]
    public void NeighboursHaveGuildsAndTakePlayersIn()
    {
        Visitor fern = new Visitor(world).SignIn([.. Enumerable.Range(GameTables.FIRST_STAGE, 30).Select(stage => new StageLocalData
        {
            type = StageLocalData.END, stageId = (short)stage, endData = new StageEndData { result = 1 },
        })]);
        GuildData[] all = fern.Ask<RSGuildRecommendPacketBody>("api/department/recommend").departmentData;
        Assert.True(all.Length > 2);
        long id = all.MinBy(it => it.joinLv)!.id;
        fern.Ask<PacketBody>("api/department/request", new RQGuildRequestPacketBody { id = id });
        fern.Ask<PacketBody>("api/department/boardsend", new RQGuildChatSendPacketBody { id = id, type = 2, msg = "1021049" });
        clock.Pass(3600);
        var board = fern.Ask<RSGuildChatAllPacketBody>("api/department/boardall", new RQGuildChatAllPacketBody { id = id });
        Assert.Equal(3, board.heartMsg.Count(it => it.type == 3));
        Assert.Equal(3, Letters(fern).Count(it => it.itemId == HEART));

        // Whoever wrote something was here then.
        var members = fern.Ask<RSGuildGetInfoPacketBody>("api/department/getinfo", new RQGuildGetInfoPacketBody { id = id }).members.ToDictionary(it => it.userKey);
        Assert.DoesNotContain(board.heartMsg.Concat(board.msg.Where(it => it.type == GuildChatData.MESSAGE)), it => members[it.userKey].time < it.time);
    }

    [Fact]
    public void WhatALeaderWritesIsChecked()
    {
        Visitor fern = new Visitor(world).SignIn(), moss = new Visitor(world, "another device").SignIn();
        RQGuildCreatePacketBody Plan(int badge, short language) => new() { name = "Careful", badge = badge, language = language, memo = "Come\u202e in\u200b, [b]all[/b]!" };
        Assert.Equal(ResponseError.NOT_ALLOWED_ACCESS, fern.CodeOf("api/department/create", Plan(badge: 99, language: 0)));
        Assert.Equal(ResponseError.NOT_ALLOWED_ACCESS, fern.CodeOf("api/department/create", Plan(badge: 1, language: 8)));
        long id = fern.Ask<RSGuildCreatePacketBody>("api/department/create", Plan(badge: 1, language: 7)).departmentId;
        Assert.Equal(
            ResponseError.NOT_ALLOWED_ACCESS, fern.CodeOf("api/department/joinchange", new RQGuildJoinChangePacketBody { id = id, badge = 1, language = -1 }));
        Assert.Equal(
            ResponseError.NOT_ALLOWED_ACCESS, fern.CodeOf("api/department/joinchange", new RQGuildJoinChangePacketBody { id = id, badge = 1, joinLv = MainRoad.Length + 1 }));
        // Nobody turns words around, but tags are words like any other.
        Assert.Equal("Come in, [b]all[/b]!", fern.Ask<RSGuildGetInfoPacketBody>("api/department/getinfo", new RQGuildGetInfoPacketBody { id = id }).departmentData!.memo);

        moss.Ask<PacketBody>("api/department/request", new RQGuildRequestPacketBody { id = id });
        Assert.Equal(ResponseError.GUILDLEADER_WITHDRAW, fern.CodeOf("api/department/defuse", new RQGuildDefusePacketBody { id = id }));
        // Whoever deletes his account holds nobody there.
        moss.Ask<PacketBody>("api/user/withdraw");
        fern.Ask<PacketBody>("api/department/defuse", new RQGuildDefusePacketBody { id = id });
    }

    [Fact]
    public void JoiningCountsOnceWhoeverLetThePlayerIn()
    {
        Visitor fern = new Visitor(world).SignIn(), moss = new Visitor(world, "another device").SignIn();
        long id = fern.Ask<RSGuildCreatePacketBody>("api/department/create", new RQGuildCreatePacketBody { name = "Doors", badge = 1, joinType = 1 }).departmentId;
        moss.Ask<PacketBody>("api/department/request", new RQGuildRequestPacketBody { id = id });
        Lobby(moss);
        Assert.Equal(0, JoinedBy(moss));
        fern.Ask<PacketBody>("api/department/approve", new RQGuildApprovePacketBody { id = id, departmentUserKey = moss.Known.userKey });
        Lobby(moss);
        Lobby(moss);
        Assert.Equal((1, 1), (JoinedBy(moss), JoinedBy(fern)));
    }

    [Fact]
    public void NeighboursWhoHaveJustComeWereHereJustNow()
    {
        Visitor fern = new Visitor(world).SignIn();
        long id = fern.Ask<RSGuildCreatePacketBody>("api/department/create", new RQGuildCreatePacketBody { name = "Doors", badge = 1 }).departmentId;
        clock.Pass(3600);
        GuildMemberData[] members = fern.Ask<RSGuildGetInfoPacketBody>("api/department/getinfo", new RQGuildGetInfoPacketBody { id = id }).members;
        Assert.Equal(clock.Now.ToUnixTimeSeconds(), Assert.Single(members, it => it.userKey != fern.Known.userKey).time);
    }

    [Fact]
    public void TheNeighbourWhoGotAHeartSaysThanks()
    {
        Visitor fern = new Visitor(world).SignIn();
        RQGuildChatAllPacketBody guild = new()
        { id = fern.Ask<RSGuildCreatePacketBody>("api/department/create", new RQGuildCreatePacketBody { name = "Hearts", badge = 1 }).departmentId };
        clock.Pass(12 * 3600);
        Lobby(fern);
        clock.Pass(48 * 3600);
        GuildChatData[] pleas = fern.SignIn().Ask<RSGuildChatAllPacketBody>("api/department/boardall", guild).heartMsg;
        foreach (GuildChatData plea in pleas)
        {
            fern.Ask<PacketBody>("api/department/hearthelp", new RQGuildHeartHelpPacketBody { id = guild.id, helpuserKey = plea.userKey, helptime = plea.time });
            clock.Pass(15 * 60);
        }
        var said = fern.Ask<RSGuildChatAllPacketBody>("api/department/boardall", guild).msg.OrderBy(it => it.time);
        Assert.Equal(
            pleas.Select(it => it.userKey),
            said.Where(it => Tables.Own<ChatLine>().Any(line => line.when == "helped" && line.en == it.msg)).Select(it => it.userKey));
        // His plea is gone after two days, but not what was given to him.
        clock.Pass(4 * 24 * 3600);
        GuildChatData[] hearts = fern.SignIn().Ask<RSGuildChatAllPacketBody>("api/department/boardall", guild).heartMsg;
        Assert.Equal(pleas.Select(it => it.name), hearts.Where(it => it.type == GuildChatData.GAVE_A_HEART).Select(it => it.sendName));
    }

    [Fact]
    public void MembersWhoLiveFarApartReadTheSameBoard()
    {
        Visitor fern = new Visitor(world).SignIn(), moss = new Visitor(world, "far away").SignIn();
        RQGuildChatAllPacketBody guild = new()
        { id = fern.Ask<RSGuildCreatePacketBody>("api/department/create", new RQGuildCreatePacketBody { name = "Globe", badge = 1 }).departmentId };
        clock.Pass(60);
        moss.Ask<PacketBody>("api/department/request", new RQGuildRequestPacketBody { id = guild.id });
        moss.Ask<PacketBody>("api/user/timezone", new RQUserTimeZonePacketBody { timeZone = "America/New_York" });
        clock.Pass(12 * 3600);
        Lobby(fern);
        clock.Pass(36 * 3600);
        Assert.Equal(Board(fern), Board(moss));

        IEnumerable<(string, string, long)> Board(Visitor reader)
        {
            RSGuildChatAllPacketBody board = reader.SignIn().Ask<RSGuildChatAllPacketBody>("api/department/boardall", guild);
            return board.msg.Concat(board.heartMsg).Select(it => (it.name, it.msg, it.time));
        }
    }

    /// <summary>Or all of them would come, and be greeted, at the moment when the leader looks after a night.</summary>
    [Fact]
    public void NeighboursComeOneAfterTheOtherWhileTheLeaderIsAway()
    {
        Visitor fern = new Visitor(world).SignIn();
        long id = fern.Ask<RSGuildCreatePacketBody>("api/department/create", new RQGuildCreatePacketBody { name = "Doors", badge = 1 }).departmentId;
        long founded = clock.Now.ToUnixTimeSeconds();
        clock.Pass(4 * 3600 + 60);
        fern.Ask<RSGuildGetInfoPacketBody>("api/department/getinfo", new RQGuildGetInfoPacketBody { id = id });
        var board = fern.Ask<RSGuildChatAllPacketBody>("api/department/boardall", new RQGuildChatAllPacketBody { id = id });
        Assert.Equal(
            [founded + 3600, founded + 7200, founded + 10800, founded + 14400],
            board.msg.Where(it => it.type == GuildChatData.SYSTEM).Select(it => it.time));
        // Nobody says anything before he is there.
        var came = board.msg.Where(it => it.type == GuildChatData.SYSTEM).ToDictionary(it => it.userKey, it => it.time);
        Assert.All(board.msg.Where(it => it.type == GuildChatData.MESSAGE), line => Assert.InRange(line.time, came[line.userKey], long.MaxValue));
    }

    /// <summary>Who still waits for a yes is none of them.</summary>
    [Theory]
    [InlineData(0, 4)]
    [InlineData(1, 0)]
    public void OnlyMembersGiveHeartsAndOnlyAfterTheyHaveCome(short joinType, int hearts)
    {
        Visitor fern = new Visitor(world).SignIn();
        RQGuildCreatePacketBody plan = new() { name = "Doors", badge = 1, joinType = joinType };
        long id = fern.Ask<RSGuildCreatePacketBody>("api/department/create", plan).departmentId;
        fern.Ask<PacketBody>("api/department/boardsend", new RQGuildChatSendPacketBody { id = id, type = GuildChatData.ASKS_FOR_HEARTS });
        clock.Pass(4 * 3600 + 60);
        Lobby(fern);
        var board = fern.Ask<RSGuildChatAllPacketBody>("api/department/boardall", new RQGuildChatAllPacketBody { id = id });
        var came = board.msg.Where(it => it.type == GuildChatData.SYSTEM).ToDictionary(it => it.userKey, it => it.time);
        GuildChatData[] given = [.. board.heartMsg.Where(it => it.type == GuildChatData.GAVE_A_HEART)];
        Assert.Equal(hearts, given.Length);
        Assert.All(given, line => Assert.InRange(line.time, came[line.userKey], long.MaxValue));
    }

    private static long JoinedBy(Visitor visitor) =>
        visitor.Ask<RSQuestListAllPacketBody>("api/quest/all").quests.Where(it => it.id == JOIN_A_GUILD).Sum(it => it.cnt);

    private static Letter[] Letters(Visitor visitor) =>
        visitor.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody { lastIndex = -1 }).mails;

    private static RSUserLobbyPacketBody Lobby(Visitor visitor) =>
        visitor.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody());
}
