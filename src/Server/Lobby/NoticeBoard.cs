using Server.Contents;
using Server.Events;
using Server.Player;

namespace Server.Lobby;

/// <summary>What else hangs on the notice board on some days of the calendar, beside the events.</summary>
public sealed class BannerPlan : IWorldRow
{
    public static string File => "banners.csv";

    public string name = "";

    /// <summary>Lower ones come first.</summary>
    [Signed] public short priority;

    /// <summary>From 1, in the calendar's four weeks; 0 for each day anew.</summary>
    public int day;

    /// <summary>How many from then on; 0 for ever.</summary>
    public int days;

    /// <summary>The drawing.</summary>
    [Picture] public string picture = "";

    /// <summary>The window behind it, as the game calls it.</summary>
    public string shortcut = "";
}

/// <summary>Tells what hangs on it now.</summary>
internal static class NoticeBoard
{
    /// <summary>A tap opens a window of the game.</summary>
    private const short OPEN_WINDOW = 2;
    private const short AFTER_NEWS = 10;
    private const long DAY = 24 * 60 * 60;

    [Operation("api/banner/all")]
    public static RSEventBannerAllPacketBody List(Call call) => new() { banners = [.. Hanging(call)] };

    [Tells]
    public static void Tell(Call call, RSUserLobbyPacketBody lobby) => lobby.banners = [.. Hanging(call)];

    private static IEnumerable<BannerData> Hanging(Call call)
    {
        foreach (BannerPlan plan in call.Tables.Own<BannerPlan>())
        {
            if (FindDays(call, plan) is not var (begin, end))
                continue;
            yield return Poster(plan.name, plan.priority, plan.picture, plan.shortcut, begin, end);
        }
        // What has just begun hangs on top, and the month's pass below, since it hangs there all the year.
        foreach ((int place, EventPlan plan, EventMasterData now) in Running(call).OrderBy(it => IsPass(it.Now)).ThenByDescending(it => it.Now.begin)
            .Select((it, place) => (place, it.Plan, it.Now)))
            yield return Poster(now.name, (short)(AFTER_NEWS + place), plan.poster, now.name, now.begin, EndOf(call, now));
    }

    private static bool IsPass(EventMasterData now) => now.name == nameof(LimitedEvent.PLAYPASS);

    // The pass says when this month's gifts are gone.
    private static long EndOf(Call call, EventMasterData now) => IsPass(now) ? GameTables.EndOfMonth(call.Now) : now.end;

    private static (long Begin, long End)? FindDays(Call call, BannerPlan plan) => plan switch
    {
        { days: 0 } => (call.Midnight - DAY, long.MaxValue),
        { day: 0 } => (call.Midnight - DAY, call.Midnight + (plan.days - 1) * DAY),
        _ => Calendar.FindDays(plan.day, plan.days, call.Now),
    };

    private static IEnumerable<(EventPlan Plan, EventMasterData Now)> Running(Call call) =>
        from now in Calendar.ListPlans(call).events
        // Some come more than once in the four weeks, and always with the same poster.
        join plan in call.Tables.Own<EventPlan>().DistinctBy(it => it.name) on now.name equals plan.name
        where plan.poster != ""
        select (plan, now);

    private static BannerData Poster(string name, short priority, string drawing, string shortcut, long begin, long end)
    {
        string picture = $"{drawing}.png";
        return new BannerData
        {
            name = name, priority = priority, action = OPEN_WINDOW, begin = begin, end = end,
            bannerKr = picture, bannerJp = picture, bannerEn = picture, linkKr = shortcut, linkJp = shortcut, linkEn = shortcut,
        };
    }
}
