/*
 * Starts each sale in turn in one and the same town, and checks that its sign hangs in the lobby
 * and answers a press with a toast.
 */
namespace Ways.Events;

public static class SaleWay
{
    private static readonly LimitedEvent[] Sales =
    [
        LimitedEvent.CHANGESALE, LimitedEvent.CONTINUE, LimitedEvent.PROBUP, LimitedEvent.GOLD, LimitedEvent.SCORE, LimitedEvent.SKILLSALE,
        LimitedEvent.GACHA,
    ];

    /// <summary>
    /// Looks the signs up anew at each use, as every Come may build another lobby.
    /// </summary>
    private static IEnumerable<UIEventSchedule> Signs => Visit.Open<UIWindowLobby>()!.Node.GetAll<UIEventSchedule>();

    [Way]
    public static void SaleSigns(Walk walk)
    {
        walk.Come(won: 24);
        foreach (LimitedEvent sale in Sales)
        {
            // The wait comes before First is evaluated, which would throw if the sign weren't
            // there yet.
            walk.BeginWith(sale).Come()
                .See<UIWindowLobby>()
                .Await(() => Signs.Any(sign => sign.mType == sale && sign.mObject.Active), $"a sign of {sale}")
                .Press<UIWindowLobby>(Signs.First(sign => sign.mType == sale).Node.Name)
                .Glimpse<UIWindowToast>();
        }
    }
}
