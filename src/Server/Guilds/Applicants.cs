using Server.Friends;
using Server.Store;

namespace Server.Guilds;

/// <summary>Neighbours without a guild come to one that a player has founded, and their leaders answer players.</summary>
[Section("applicants")]
public sealed class Applicants
{
    private const int HOUR = 60 * 60;
    private const int MOST = 12;

    /// <summary>The guild that they come to.</summary>
    public long guild;

    /// <summary>How many have come so far, those sent away among them.</summary>
    public int count;

    internal static void Come(Call call, GuildBook book)
    {
        if (book.FindMember(call.Citizen.Key) is not { } me || book.Find(me.Guild) is not { } guild)
            return;
        if (me.IsWaiting > 0 && call.Now > me.Time + HOUR / 2 && Neighbour.Is(guild.Leader))
            Let(call, book, guild, me.Player);
        if (guild.Leader != me.Player)
            return;
        Applicants own = call.Citizen.Get<Applicants>();
        if (own.guild != guild.Id)
            (own.guild, own.count) = (guild.Id, 0);
        Neighbour[] alone =
            [.. call.Tables.Own<Neighbour>().Where(it => it.guild == 0 && it.language == guild.Language).OrderBy(it => it.Whim(guild.Id, 0, int.MaxValue))];
        for (int due = (int)Math.Min(MOST, (call.Now - me.Time) / HOUR); own.count < Math.Min(due, alone.Length); own.count++)
        {
            Neighbour next = alone[own.count];
            long moment = me.Time + (own.count + 1) * HOUR;
            if (next.StageAt(call) - Citizen.NO_STAGE < guild.JoinLv || book.FindMember(next.Key) != null || guild.Members >= call.Tables.ContentsConf!.teamMemberLimit)
                continue;
            if (guild.JoinType > 0)
                book.Add(next.Key, guild.Id, isWaiting: true, moment);
            else
                Let(call, book, guild, next.Key, moment);
        }
    }

    /// <param name="moment">When it was, if not just now.</param>
    internal static void Let(Call call, GuildBook book, GuildBook.Guild guild, long player, long? moment = null)
    {
        book.Add(player, guild.Id, isWaiting: false, moment);
        Board.Announce(call, guild.Id, player, Board.JOINED, moment);
    }
}
