using Server.Friends;
using Server.Mail;
using Server.Player;
using Server.Quests;
using Server.Store;
using static Shared.Packets.GuildChatData;

namespace Server.Guilds;

/// <summary>When a player may ask his guild for hearts again.</summary>
[Section("board")]
public sealed class BoardManners
{
    public long nextAsk;
}

/// <summary>What members write to each other, and the hearts that they ask and give.</summary>
internal static class Board
{
    // What the town itself tells.
    [TextId] public const int JOINED = 4802943;
    [TextId] public const int LEFT = 4802944;
    [TextId] public const int LEADS = 4802945;
    [TextId] public const int BOSS_FOUND = 4802946;
    [TextId] public const int BOSS_BEATEN = 4802949;

    /// <summary>The title of the letters in which hearts of members come.</summary>
    [TextId] private const int FROM_THE_GUILD = 4500019;

    private const int SHOWN = 100;
    private const int DAYS_TO_TAKE = 7;

    /// <summary>How many hearts somebody gets who asks once.</summary>
    private const int MOST_HEARTS = 5;

    /// <summary>Seconds after which the first neighbour answers; each further one takes as long again.</summary>
    private const int ANSWER_TIME = 20 * 60;

    public sealed record Line(long Id, long Player, long Type, string Msg, long Time, long Answers);

    /// <summary>When the newest line was written that may be news to the player. His own are none.</summary>
    public static long LastTime(Call call, long guild) =>
        AllLines(call, guild).LastOrDefault(line => line.Type == SYSTEM || line.Player != call.Citizen.Key)?.Time ?? 0;

    /// <summary>When each of those who wrote something last did so.</summary>
    public static Dictionary<long, long> LastTimes(Call call, long guild) =>
        AllLines(call, guild).Where(line => line.Type != SYSTEM).GroupBy(line => line.Player).ToDictionary(own => own.Key, own => own.Max(line => line.Time));

    [Operation("api/department/boardall")]
    public static RSGuildChatAllPacketBody Read(Call call, RQGuildChatAllPacketBody asked) =>
        Fill(call, new GuildBook(call).CheckMember(call).Guild, new RSGuildChatAllPacketBody());

    [Operation("api/department/boardsend")]
    public static RSGuildChatSendPacketBody Write(Call call, RQGuildChatSendPacketBody asked)
    {
        long guild = new GuildBook(call).CheckMember(call).Guild;
        if (asked.type == ASKS_FOR_HEARTS)
        {
            BoardManners manners = call.Citizen.Get<BoardManners>();
            long wait = call.Tables.ContentsConf!.teamHeartCoolTime;
            if (call.Sane(manners.nextAsk, wait) > call.Now)
                throw new Refusal(ResponseError.GUILD_HEARTHELP_ERROR);
            manners.nextAsk = call.Now + wait;
            call.Report(QuestSubType.HeartRequest);
        }
        if (asked.type == ASKS_FOR_HEARTS)
            Add(call, guild, call.Citizen.Key, ASKS_FOR_HEARTS, PLEA);
        else if (asked.msg.Clean() is not "" and var text)
            Add(call, guild, call.Citizen.Key, MESSAGE, text);
        return Fill(call, guild, new RSGuildChatSendPacketBody());
    }

    [Operation("api/department/hearthelp")]
    public static void GiveHeart(Call call, RQGuildHeartHelpPacketBody asked)
    {
        long guild = new GuildBook(call).CheckMember(call).Guild;
        Line[] lines = AllLines(call, guild);
        Line? request = lines.FirstOrDefault(it => it.Type == ASKS_FOR_HEARTS && it.Player == asked.helpuserKey && it.Time == asked.helptime);
        if (request == null || request.Player == call.Citizen.Key || IsAnswered(lines, request, call.Citizen.Key))
            throw new Refusal(ResponseError.GUILD_HEARTHELP_ERROR);
        Answer(call, guild, request, call.Citizen.Key, call.Now);
        call.Report(QuestSubType.HeartSend);
    }

    /// <summary>
    /// Hands the player the hearts that came while he was away, as far as there is room. The others wait in their letters,
    /// where somebody who sits in the lobby without a heart finds them, too.
    /// </summary>
    [Tells]
    public static void BringHearts(Call call, RSUserLobbyPacketBody lobby)
    {
        if (new GuildBook(call).FindMember(call.Citizen.Key) is { IsWaiting: 0 } member)
            LetNeighboursAnswer(call, member.Guild);
        int heart = (int)GoodsType.Heart;
        call.CountHearts();
        long room = call.HasEndlessHearts ? 0 : call.Tables.ContentsConf!.heartMax - call.Belongings.CountOf(heart);
        if (room > 0 && call.OpenLetters(heart, FROM_THE_GUILD, (int)room) is > 0 and var came)
            lobby.heartreceived = [call.Give(heart, came)];
    }

    private static T Fill<T>(Call call, long guild, T reply) where T : RSGuildChatAllPacketBody
    {
        LetNeighboursAnswer(call, guild);
        Talk talk = new(call, new GuildBook(call), guild);
        Line[] lines = AllLines(call, guild, talk);
        FriendBook people = new(call);
        // Once a player's plea has made room for newer lines, nobody knows any more who got the heart.
        GuildChatData[] all = [.. lines.Select(line => Describe(call, people, talk, lines, line)).Where(it => it.type != GAVE_A_HEART || it.sendName != "")];
        reply.id = guild;
        reply.msg = [.. all.Where(it => it.type <= MESSAGE)];
        reply.heartMsg = [.. all.Where(it => it.type > MESSAGE)];
        return reply;
    }

    private static GuildChatData Describe(Call call, FriendBook people, Talk talk, Line[] lines, Line line)
    {
        FriendData? writer = people.Introduce(line.Player);
        long? helped = line.Answers > 0 ? lines.FirstOrDefault(it => it.Id == line.Answers)?.Player : talk.WhoWasHelped(line);
        return new GuildChatData
        {
            userKey = line.Player, name = writer?.name ?? "", avatar = writer?.avatar ?? 0, msg = line.Msg, type = (int)line.Type, time = line.Time,
            send = line.Type == ASKS_FOR_HEARTS && IsAnswered(lines, line, call.Citizen.Key),
            sendName = helped is { } player ? people.Introduce(player)?.name ?? "" : "",
        };
    }

    /// <summary>Tells all members of something that a player did.</summary>
    /// <param name="moment">When it was, if not just now.</param>
    public static void Announce(Call call, long guild, long about, int text, long? moment = null) => Add(call, guild, about, SYSTEM, $"{text}", moment);

    /// <summary>Neighbours give hearts to the player who asked for some, one after the other.</summary>
    private static void LetNeighboursAnswer(Call call, long guild)
    {
        Line[] lines = Lines(call, guild);
        if (lines.LastOrDefault(it => it.Type == ASKS_FOR_HEARTS && it.Player == call.Citizen.Key) is not { } request)
            return;
        int given = lines.Count(it => it.Answers == request.Id);
        var neighbours = new GuildBook(call).Members(guild).Where(it => it.IsWaiting == 0 && Neighbour.Is(it.Player)).OrderBy(it => it.Time);
        foreach (GuildBook.Member neighbour in neighbours)
        {
            long moment = Math.Max(request.Time + (given + 1) * ANSWER_TIME, neighbour.Time);
            if (given >= MOST_HEARTS || moment > call.Now)
                return;
            if (IsAnswered(lines, request, neighbour.Player))
                continue;
            Answer(call, guild, request, neighbour.Player, moment);
            given++;
        }
    }

    private static void Answer(Call call, long guild, Line request, long giver, long moment)
    {
        call.Database.Execute(
            "INSERT INTO line (guild, player, type, msg, time, answers) VALUES (@guild, @giver, @GAVE_A_HEART, @HEART_GIVEN, @moment, @Id)",
            new { guild, giver, GAVE_A_HEART, HEART_GIVEN, moment, request.Id });
        int heart = (int)GoodsType.Heart;
        if (!Neighbour.Is(request.Player))
            call.MailTo(request.Player, heart, 1, FROM_THE_GUILD, DAYS_TO_TAKE);
    }

    private static void Add(Call call, long guild, long player, short type, string text, long? moment = null) => call.Database.Execute(
        """
        INSERT INTO line (guild, player, type, msg, time, answers) VALUES (@guild, @player, @type, @text, @time, 0);
        DELETE FROM line WHERE guild = @guild AND id <= (SELECT id FROM line WHERE guild = @guild ORDER BY id DESC LIMIT 1 OFFSET @SHOWN)
        """,
        new { guild, player, type, text, time = moment ?? call.Now, SHOWN });

    private static bool IsAnswered(Line[] lines, Line request, long by) => lines.Any(it => it.Answers == request.Id && it.Player == by);

    private static Line[] AllLines(Call call, long guild) => AllLines(call, guild, new Talk(call, new GuildBook(call), guild));

    /// <summary>With what neighbours say, which is stored nowhere.</summary>
    private static Line[] AllLines(Call call, long guild, Talk talk)
    {
        Line[] written = Lines(call, guild);
        return [.. written.Concat(talk.Among(written)).OrderBy(it => it.Time).TakeLast(SHOWN)];
    }

    private static Line[] Lines(Call call, long guild) =>
    [
        .. call.Database.Query<Line>(
            "SELECT id, player, type, msg, time, answers FROM line WHERE guild = @guild ORDER BY id DESC LIMIT @SHOWN", new { guild, SHOWN }).Reverse(),
    ];
}
