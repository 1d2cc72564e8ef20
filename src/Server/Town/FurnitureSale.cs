using Server.Contents;
using Server.Events;

namespace Server.Town;

/// <summary>Furniture that is sold for some days only, in four weeks that begin on a Monday and start over for ever.</summary>
public sealed class FurnitureSale : IWorldRow, IFaulty
{
    public static string File => "furniture_sales.csv";

    /// <summary>Its <see cref="FloorTable.themeList"/> says so, too.</summary>
    [RefersTo<FloorTable>] public int theme;

    /// <summary>From 1.</summary>
    public int day;

    /// <summary>How many from then on.</summary>
    public int days;

    public string? Fault => Calendar.FindFault(day, days);

    /// <summary>A game may stay open until a sale begins, so it is told of the next one, too.</summary>
    [Tells]
    internal static void Tell(Call call, RSLoginPacketBody login) => login.themeConfigs = [.. List(call)];

    internal static bool IsOpen(Call call, int theme) => List(call).Any(sale => sale.id == theme && sale.begin <= call.Now);

    private static IEnumerable<ThemeConfigData> List(Call call) =>
        from sale in call.Tables.Own<FurnitureSale>()
        let next = Calendar.NextDays(sale.day, sale.days, call.Now)
        // Of two for one furniture the game takes the first.
        orderby next.Begin
        select new ThemeConfigData { id = sale.theme, onList = FloorTable.SOLD_AT_TIMES, begin = next.Begin, end = next.End };
}
