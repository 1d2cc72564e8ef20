using Server.Contents;
using Server.Events;
using Server.Requests;
using Server.Shop;

namespace Server.Lobby;

/// <summary>What hangs on the notice board on some days of the calendar.</summary>
public sealed class BannerPlan : IWorldRow
{
    public static string File => "banners.csv";

    public string name = "";
    public short priority;

    /// <summary>From 1, in the calendar's four weeks.</summary>
    public int day;
    public int days;
    [Picture] public string picture = "";

    /// <summary>What it praises; 0 when that isn't for sale.</summary>
    [RefersTo<ShopTable>] public int product;

    /// <summary>The window behind it, as the game calls it.</summary>
    public string shortcut = "";
}

internal static class NoticeBoard
{
    /// <summary>A tap opens a window of the game.</summary>
    private const short OPEN_WINDOW = 2;

    [Tells]
    public static void Tell(Call call, RSUserLobbyPacketBody lobby) => lobby.banners = [.. Hanging(call)];

    private static IEnumerable<BannerData> Hanging(Call call)
    {
        foreach (BannerPlan plan in call.Tables.Own<BannerPlan>())
        {
            if (Calendar.FindDays(plan.day, plan.days, call.Now) is not var (begin, end) || (plan.product != 0 && !Counter.IsSold(call, plan.product)))
                continue;
            string picture = $"{plan.picture}.png";
            yield return new BannerData
            {
                name = plan.name, priority = plan.priority, action = OPEN_WINDOW, begin = begin, end = end,
                bannerKr = picture, bannerJp = picture, bannerEn = picture,
                linkKr = plan.shortcut, linkJp = plan.shortcut, linkEn = plan.shortcut,
            };
        }
    }
}
