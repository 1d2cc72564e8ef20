using Server.Friends;
using Server.Player;

namespace Server.Guilds;

/// <summary>
/// What neighbours say on a guild's board. It follows from the day and from what players have written, so nothing of it
/// is stored.
/// </summary>
internal sealed class Talk
{
    private const long DAY = 24 * 60 * 60;
    private const int HOUR = 60 * 60;
    private const int MINUTE = 60;

    /// <summary>Each with its answer.</summary>
    private const int TALKS_A_DAY = 4;
    private const int DAYS_SHOWN = 3;

    /// <summary>Leads through all of them, and from one topic to another.</summary>
    private const int STRIDE = 19;
    private const int FIRST_HOUR = 8;
    private const int SLOWEST_ANSWER = 9;

    private readonly Call call;
    private readonly GuildBook.Guild guild;
    private readonly Neighbour[] people;

    /// <summary>
    /// Seconds to the time of the player who has been there longest. Members may live far apart, but read the same board.
    /// </summary>
    private readonly long gap;

    /// <summary>Since when each member is one.</summary>
    private readonly Dictionary<long, long> since;
    private readonly IReadOnlyList<ChatLine> lines;

    public Talk(Call call, GuildBook book, long guild)
    {
        this.call = call;
        this.guild = book.Find(guild)!;
        lines = call.Tables.Own<ChatLine>();
        // After the clock was set back, some came in the future.
        since = book.Members(guild).Where(it => it.IsWaiting == 0).ToDictionary(it => it.Player, it => it.Time > call.Now ? 0 : it.Time);
        long first = since.Keys.Where(it => !Neighbour.Is(it)).OrderBy(it => since[it]).FirstOrDefault();
        gap = call.Citizens.Find(first)?.Get<Profile>().timeGap ?? 0;
        people = [.. call.Tables.Own<Neighbour>().Where(it => since.ContainsKey(it.Key))];
    }

    private long Today => (call.Now + gap) / DAY;

    /// <param name="written">The lines that are stored.</param>
    public IEnumerable<Board.Line> Among(Board.Line[] written) =>
        people.Length < 2 ? [] : Chatter().Concat(Pleas()).Concat(written.SelectMany(Answer)).Where(it => it.Time <= call.Now);

    /// <summary>The neighbour to whom a heart was given, even if he asked for it days ago.</summary>
    public long? WhoWasHelped(Board.Line heart) => heart.Answers < 0 ? WhoAsksOn(-heart.Answers)?.Key : null;

    private IEnumerable<Board.Line> Chatter()
    {
        ChatLine[] first = [.. lines.Where(it => it is { when: "talk", answers: 0 })];
        for (long day = Today - DAYS_SHOWN + 1; day <= Today; day++)
        {
            for (int i = 0; i < TALKS_A_DAY; i++)
            {
                long begin = MidnightBefore(day) + (FIRST_HOUR + i * 4) * HOUR;
                Neighbour[] there = ThereAt(begin);
                if (there.Length < 2)
                    continue;
                // All are told once before any comes again. Each guild begins elsewhere.
                ChatLine line = first[((day * TALKS_A_DAY + i) * STRIDE + guild.Id * 11) % first.Length];
                Neighbour speaker = there.Where(it => it.topic == line.topic).DefaultIfEmpty(there[0]).MinBy(it => it.Whim(day, i, int.MaxValue))!;
                long moment = begin + speaker.Whim(day, i, 3 * HOUR);
                yield return Say(speaker, line, moment);
                if (lines.FirstOrDefault(it => it.answers == line.index) is { } answer)
                {
                    Neighbour other = there.Where(it => it != speaker).MinBy(it => it.Whim(speaker.index, day + i, int.MaxValue))!;
                    yield return Say(other, answer, moment + (2 + speaker.Whim(i, day, SLOWEST_ANSWER)) * MINUTE);
                }
            }
        }
    }

    /// <summary>One of them a day runs out of hearts.</summary>
    private IEnumerable<Board.Line> Pleas()
    {
        for (long day = Today - 1; day <= Today; day++)
        {
            if (WhoAsksOn(day) is { } who)
                yield return new Board.Line(-day, who.Key, GuildChatData.ASKS_FOR_HEARTS, GuildChatData.PLEA, Evening(day) + who.Whim(day, -1, 4 * HOUR), 0);
        }
    }

    private IEnumerable<Board.Line> Answer(Board.Line line)
    {
        string kind = line switch
        {
            { Type: GuildChatData.SYSTEM } when line.Msg == $"{Board.JOINED}" => "joined",
            { Type: GuildChatData.SYSTEM } when line.Msg == $"{Board.BOSS_FOUND}" => "boss",
            { Type: GuildChatData.SYSTEM } when line.Msg == $"{Board.BOSS_BEATEN}" => "beaten",
            { Type: GuildChatData.GAVE_A_HEART, Answers: < 0 } => "helped",
            { Type: GuildChatData.MESSAGE } when !Neighbour.Is(line.Player) => Phrases.CallFor(lines, line.Msg),
            _ => "",
        };
        ChatLine[] fitting = [.. lines.Where(it => it.when == kind && kind != "")];
        // Whoever got a heart says thanks himself.
        Neighbour? who = kind == "helped" ? WhoAsksOn(-line.Answers)
            : ThereAt(line.Time).Where(it => it.Key != line.Player).MinBy(it => it.Whim(line.Id, line.Time, int.MaxValue));
        if (fitting.Length == 0 || who == null)
            yield break;
        yield return Say(who, fitting[who.Whim(line.Id, 0, fitting.Length)], line.Time + (1 + who.Whim(line.Id, 1, SLOWEST_ANSWER)) * MINUTE);
    }

    private Board.Line Say(Neighbour who, ChatLine line, long moment) =>
        new(0, who.Key, GuildChatData.MESSAGE, line.In((int)guild.Language), moment, 0);

    /// <summary>Who belonged to the guild by then. Whoever has come since said nothing before.</summary>
    private Neighbour[] ThereAt(long moment) => [.. people.Where(it => since[it.Key] <= moment)];

    private Neighbour? WhoAsksOn(long day) => ThereAt(Evening(day)).MinBy(it => it.Whim(-1, day, int.MaxValue));

    private long Evening(long day) => MidnightBefore(day) + 17 * HOUR;

    private long MidnightBefore(long day) => day * DAY - gap;
}
