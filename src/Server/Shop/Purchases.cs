using Server.Player;
using Server.Store;

namespace Server.Shop;

/// <summary>How often a player has bought what is limited.</summary>
[Section("purchases")]
public sealed class Purchases
{
    private const long DAY = 24 * 60 * 60;
    private const long WEEK = 7 * DAY;
    private const long LONGEST_CHANGE = 2 * DAY;

    /// <summary>The first Monday of 1970, in days.</summary>
    private const long FIRST_MONDAY = 4;

    public Dictionary<int, ShopLimit> limits = [];

    /// <summary>The present state of a product; its count begins anew with each period.</summary>
    internal static ShopLimit Of(Call call, ShopTable row)
    {
        ShopLimit known = call.Citizen.Get<Purchases>().limits.GetValueOrDefault(row.index);
        long end = EndOf(call, row.limitType);
        known.cooltime = call.Sane(known.cooltime, row.cooltime);
        // Zones change, and with them the end of a period that has begun.
        bool isRunning = end == 0 || (known.time > call.Now && known.time <= end + LONGEST_CHANGE);
        return isRunning && known.productId != 0 ? known : new ShopLimit { productId = row.index, time = end, cooltime = known.cooltime };
    }

    internal static ShopLimit Count(Call call, ShopTable row)
    {
        ShopLimit limit = Of(call, row);
        limit.count++;
        limit.cooltime = row.cooltime > 0 ? call.Now + row.cooltime : 0;
        return call.Citizen.Get<Purchases>().limits[row.index] = limit;
    }

    // The game never adds one later, so each limited product has its own from the start.
    internal static ShopLimit[] All(Call call) => [.. call.Tables.Rows<ShopTable>().Where(IsLimited).Select(row => Of(call, row))];

    internal static bool IsLimited(ShopTable row) => row.limitType != LimitDayType.None;

    private static long EndOf(Call call, LimitDayType period)
    {
        long gap = call.Citizen.Get<Profile>().timeGap;
        return period switch
        {
            LimitDayType.Day => call.Midnight,
            LimitDayType.Week => ((call.Today - FIRST_MONDAY) / 7 + 1) * WEEK + FIRST_MONDAY * DAY - gap,
            LimitDayType.Month => GameTables.EndOfMonth(call.Now + gap) - gap,
            _ => 0,
        };
    }
}
