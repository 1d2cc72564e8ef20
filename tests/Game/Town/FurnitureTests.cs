/*
 * Checks which furniture the town lists as the player's own and which as for sale, and in what
 * order. Open turns a short text into a floor table and a town, and Ids reads either list back as
 * a row of numbers. The constructor fixes the time and the best stage, on which offers and stage
 * limits depend.
 */
namespace Tests.Game.Town;

/// <summary>What can be put on a floor, and what is for sale.</summary>
public sealed class FurnitureTests : AppTest
{
    private const long NOW = 1_000_000;

    private static LobbyBGManager Town => LobbyBGManager.Instance;

    public FurnitureTests()
    {
        UserManager.Instance.SetServerTime(NOW);
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, 10009);
    }

    /// <summary>Each row is id:price:from stage:sale. A star stands for what the player owns, a plus for what stands on a floor.</summary>
    [Theory]
    [InlineData("90000:0:0:1 90100*:0:0:0 91000*:0:0:1", "91000", "", "everybody's furniture is no choice, unless it is sold")]
    [InlineData("1:30:0:1 2:10:0:1 3:20:0:1 4:5:50:1 5:5:40:1", "", "2 3 1 5 4", "by price, and what comes later by when it comes")]
    [InlineData("1:30:0:1 2:10:0:2 3:40:99:2", "", "2 3 1", "special offers first")]
    [InlineData("1*:30:0:1 2*:10:0:1 3*+:5:0:1 4*+:1:0:1", "2 1 4 3", "", "what stands nowhere first, then the highest floor")]
    [InlineData("1:30:0:0", "", "", "what isn't sold can't be bought")]
    public void IsListed(string rows, string owned, string sold, string why)
    {
        Open(rows, sale: (NOW - 1, NOW + 1));
        // Both lists are checked at once, and the message shows what came out. In the second row
        // 2, 3 and 1 go by price (10, 20, 30); 5 and 4 need stages 40 and 50 and follow in that
        // order, cheap as they are.
        Assert.True(owned == Ids(isShop: false) && sold == Ids(isShop: true), $"{why}: {Ids(isShop: false)} / {Ids(isShop: true)}");
    }

    [Theory]
    [InlineData(-1, 1, true)]
    [InlineData(0, 1, false)]
    [InlineData(-1, 0, false)]
    public void AnOfferHasItsTime(int begins, int ends, bool isSold)
    {
        // Both ends are exclusive: an offer that begins or ends at this very second isn't sold.
        Open("1:30:0:2", sale: (NOW + begins, NOW + ends));
        Assert.Equal(isSold ? "1" : "", Ids(isShop: true));
    }

    [Fact]
    public void WhatIsBoughtChangesItsList()
    {
        // Sale 1 has no time limit, so the empty period doesn't matter here; only sale 2 looks at
        // it.
        Open("1:30:0:1 2:10:0:1 3:50:0:1", sale: default);
        Town.IsCostAscendingOrder = false;
        Assert.Equal("3 1 2", Ids(isShop: true));
        Assert.True(Town.AddHaveTheme(1));
        // Buying the same again is refused and leaves the lists as they are.
        Assert.False(Town.AddHaveTheme(1));
        Assert.Equal(("1", "3 2"), (Ids(isShop: false), Ids(isShop: true)));
    }

    private static string Ids(bool isShop) => string.Join(' ', Town.GetThemeTableList(isShop).Select(row => row.index));

    private void Open(string rows, (long Begin, long End) sale)
    {
        // The signs are trimmed from the number before it goes into the table. They are read again
        // below, to tell what is owned and what stands on a floor.
        string[][] all = [.. rows.Split(' ').Select(row => row.Split(':'))];
        app.Assets.Mount(new AssetTexts
        {
            ["tables/floor.csv"] = "index,goldPrice,stageLimit,themeList,saleBeginTime,saleEndTime\n"
                + string.Join('\n', all.Select(row => $"{row[0].Trim('*', '+')},{row[1]},{row[2]},{row[3]},{sale.Begin},{sale.End}")),
        });
        // The table has to be mounted before it is added, and the town reads it before floors that
        // refer to it are set.
        GameTableManager.Instance.AddTable<FloorTable>("floor.csv");
        GameTableManager.Instance.SetLobbyBGTable();
        Town.SetMaxFloor(8);
        // Floors are filled in the order of the rows, so in "3*+ 4*+" 4 stands above 3.
        Town.SetFloors([.. Marked('+')], 0, [.. Marked('*')], [], []);
        Town.SetSelectableFloor();

        IEnumerable<int> Marked(char sign) => all.Where(row => row[0].Contains(sign)).Select(row => int.Parse(row[0].Trim('*', '+')));
    }
}
