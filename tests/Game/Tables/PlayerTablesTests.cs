/*
 * Checks answers that depend on the player's state as well as on the tables: the current season,
 * the server time and past purchases. Each test sets table rows and then that state on the
 * UserManager singleton, and expects the answers to follow when the state changes.
 */
using Game.Events.Season;

namespace Tests.Game.Tables;

/// <summary>What tables mean for this player at this moment.</summary>
public sealed class PlayerTablesTests : AppTest
{
    private const int DAY = 86400;
    private static GameTableManager Tables => GameTableManager.Instance;

    [Fact]
    public void ANewSeasonBringsItsOwnPicture()
    {
        // Key 9 stands before 8 to tell two rules apart: the first piece is the lowest index,
        // while the piece table keeps row order. Without a season the first piece is 0.
        Set(new EventSeasonPieceTable { index = 7, group = 5 }, new EventSeasonPieceTable { index = 9, group = 6 },
            new EventSeasonPieceTable { index = 8, group = 6 });
        Assert.Equal(0, Tables.GetEventSeasonFirstPieceIndex());

        Begin(season: 5);
        Assert.Equal([7], Tables.GetEventSeasonPieceTable().Keys);

        Begin(season: 6);
        Assert.Equal(8, Tables.GetEventSeasonFirstPieceIndex());
        Assert.Equal([9, 8], Tables.GetEventSeasonPieceTable().Keys);

        static void Begin(int season) => UserManager.Instance.mArrayEventMasterData = [new EventMasterData { name = "SEASON", param1 = season }];
    }

    [Fact]
    public void ThePassEndsWithTheMonthThatItsStepsBelongTo()
    {
        Set(new PlayPassTable { index = 1, month = 1 }, new PlayPassTable { index = 2, month = 2 });
        // Called before the server time is set, so the month must follow the time given
        // afterwards. The pass ends at midnight UTC on the first of the next month.
        Tables.SetPlayPassTable();
        UserManager.Instance.SetServerTime(new DateTimeOffset(2024, 2, 1, 0, 0, 5, TimeSpan.Zero).ToUnixTimeSeconds());

        Assert.Equal(2, Assert.Single(Tables.GetPlayPassTable()!).index);
        Assert.Equal(new DateTimeOffset(2024, 3, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds(), Tables.GetPlayPassEndDateOfMonth());
    }

    [Fact]
    public void AGiftComesBackTheNextDay()
    {
        const int NOW = 1_700_000_000;
        UserManager.Instance.SetServerTime(NOW);
        Set(new ShopTable { index = 1, tab = (short)ShopTabTalbeType.Gold, onSale = 1, limitType = LimitDayType.Day, limitCount = 1 });
        // The single purchase allowed is used up until NOW + 10. Limits are handed over before the
        // shop data is wrapped, because the wrapped item carries its limit.
        Tables.SetLimitData([new ShopLimit { productId = 1, count = 1, time = NOW + 10 }]);
        Tables.WrappingShopData();
        Assert.False(UIEvent.ShopFreeGoldBadge);

        UserManager.Instance.SetServerTime(NOW + 10);
        // Reaching the reset time exactly is enough: the item is free again and the next reset
        // moves on by one day.
        Tables.ShopAllItemDateRefrsh();

        Assert.True(UIEvent.ShopFreeGoldBadge);
        Assert.Equal(NOW + 10 + DAY, Tables.GetShopWrappingTable(1)!.mLimit!.Value.time);
    }

    private static void Set<T>(params T[] rows) => Tables.SetTable(rows);
}
