/*
 * Walks once through the treasure event: blocks burst in a won stage uncover the places of the
 * map, whose finds are then opened one after another until the lobby has no more news of it.
 */
using Game.Events.Treasure;

namespace Ways.Events;

public static class TreasureWay
{
    /// <summary>What digs at each place of the map, and how many it takes.</summary>
    private static readonly (int Block, int Count)[] Diggers = [(1101, 8), (1102, 8), (1103, 6), (1107, 3), (1106, 4)];

    [Way]
    public static void TreasureMap(Walk walk)
    {
        walk.Come(won: 24).BeginWith(LimitedEvent.TREASURE).Come()
            .Press<UIWindowLobby>("events/treasure")
            .Press<UIEventTreasurePopup>("scene/close")
            .PlayNext();
        foreach ((int block, int count) in Diggers)
            walk.Burst(block, count);
        walk.Win()
            .Press<UIWindowGameResult>("home")
            .SeeNews(LimitedEvent.TREASURE, isThere: true)
            .Press<UIWindowLobby>("events/treasure");
        // Places are named from 1 on, so the five entries of Diggers lead from place_1 to place_5,
        // and each reward is thanked for before the next place is pressed.
        for (int place = 1; place <= Diggers.Length; place++)
            walk.Press<UIEventTreasurePopup>($"place_{place}/found/open").Glimpse<UIEventTreasurePopup>(after: 0.6f).Press<UIEventRewardPopup>("thanks");
        walk.Press<UIEventTreasurePopup>("scene/close")
            .SeeNews(LimitedEvent.TREASURE, isThere: false);
    }
}
