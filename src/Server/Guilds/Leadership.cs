using Server.Player;
using Server.Store;

namespace Server.Guilds;

/// <summary>What only the leader of a guild may do.</summary>
internal static class Leadership
{
    [Operation("api/department/approve")]
    public static RSGuildApprovePacketBody Approve(Call call, RQGuildApprovePacketBody asked)
    {
        (GuildBook book, GuildBook.Guild guild) = Check(call);
        if (book.FindMember(asked.departmentUserKey) is not { IsWaiting: > 0 } applicant || applicant.Guild != guild.Id)
            throw new Refusal(ResponseError.USER_NOT_FOUND);
        Membership.CheckRoom(call, book, guild.Id);
        Applicants.Let(call, book, guild, asked.departmentUserKey);
        return new RSGuildApprovePacketBody { joinType = (short)guild.JoinType, joinLv = (int)guild.JoinLv };
    }

    [Operation("api/department/refuse")]
    public static RSGuildRefusePacketBody Refuse(Call call, RQGuildRefusePacketBody asked)
    {
        (GuildBook book, GuildBook.Guild guild) = Check(call);
        if (book.FindMember(asked.departmentUserKey) is { IsWaiting: > 0 } applicant && applicant.Guild == guild.Id)
            book.Remove(applicant.Player);
        return new RSGuildRefusePacketBody { id = guild.Id };
    }

    [Operation("api/department/fired")]
    public static void SendAway(Call call, RQGuildFiredPacketBody asked)
    {
        (GuildBook book, GuildBook.Guild guild) = Check(call);
        foreach (long player in asked.fireusers.Take(call.Tables.ContentsConf!.teamMemberLimit))
        {
            if (player != guild.Leader && book.FindMember(player)?.Guild == guild.Id)
                book.Remove(player);
        }
    }

    [Operation("api/department/delegation")]
    public static RSGuildDelegationPacketBody HandOver(Call call, RQGuildDelegationPacketBody asked)
    {
        (GuildBook book, GuildBook.Guild guild) = Check(call);
        if (book.FindMember(asked.departmentUserKey) is not { IsWaiting: 0 } member || member.Guild != guild.Id)
            throw new Refusal(ResponseError.USER_NOT_FOUND);
        call.Database.Execute("UPDATE guild SET leader = @Player WHERE id = @Id", new { member.Player, guild.Id });
        Board.Announce(call, guild.Id, member.Player, Board.LEADS);
        return new RSGuildDelegationPacketBody { success = true };
    }

    [Operation("api/department/defuse")]
    public static RSGuildDefusePacketBody Dissolve(Call call)
    {
        (GuildBook book, GuildBook.Guild guild) = Check(call);
        // Somebody may have joined since the leader last looked.
        if (guild.Members > 1)
            throw new Refusal(ResponseError.GUILDLEADER_WITHDRAW);
        book.Dissolve(guild.Id);
        return new RSGuildDefusePacketBody { success = true };
    }

    [Operation("api/department/joinchange")]
    public static void Change(Call call, RQGuildJoinChangePacketBody asked)
    {
        (_, GuildBook.Guild guild) = Check(call);
        Membership.CheckLooks(call, asked.badge, asked.language);
        Membership.CheckDoor(call, asked.joinType, asked.joinLv);
        call.Database.Execute(
            "UPDATE guild SET joinType = @joinType, joinLv = @joinLv, memo = @memo, badge = @badge, language = @language WHERE id = @Id",
            new { asked.joinType, asked.joinLv, memo = asked.memo.Clean(), asked.badge, asked.language, guild.Id });
    }

    [Operation("api/department/noticechange")]
    public static RSGuildNoticeChangePacketBody ChangeNotice(Call call, RQGuildNoticeChangePacketBody asked)
    {
        string notice = asked.notice.Clean();
        call.Database.Execute("UPDATE guild SET notice = @notice WHERE id = @Id", new { notice, Check(call).Guild.Id });
        return new RSGuildNoticeChangePacketBody { notice = notice };
    }

    [Operation("api/department/namechange")]
    public static RSGuildNameChangePacketBody ChangeName(Call call, RQGuildNameChangePacketBody asked)
    {
        (GuildBook book, GuildBook.Guild guild) = Check(call);
        string name = Membership.CheckName(call, book, asked.name);
        call.Pay(call.Tables.ContentsConf!.teamNameChangeCost);
        call.Database.Execute("UPDATE guild SET name = @name, folded = @folded WHERE id = @Id", new { name, folded = Store.Citizens.Fold(name), guild.Id });
        return new RSGuildNameChangePacketBody
        {
            changeName = name, gold = call.Belongings.CountOf((int)GoodsType.Gold), diamond = call.Belongings.CountOf((int)GoodsType.Diamond),
        };
    }

    private static (GuildBook Book, GuildBook.Guild Guild) Check(Call call)
    {
        GuildBook book = new(call);
        GuildBook.Guild guild = book.Find(book.CheckMember(call).Guild)!;
        return guild.Leader == call.Citizen.Key ? (book, guild) : throw new Refusal(ResponseError.NOT_ALLOWED_ACCESS);
    }
}
