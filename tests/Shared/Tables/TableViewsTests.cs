/*
 * Tests what GameTables works out from raw rows: groups, orders, chances, shop tabs and pass
 * steps, and how server settings override them. Rows go in through Load or SetTable, then a
 * wrapping call builds the views, and only then do the getters show the new state. A test that
 * changes rows or settings has to wrap or sort again before it reads. One test reads the real
 * content and another gives CsvTable a small text, while the rest build the few rows they need.
 */
using System.Collections;
using System.Reflection;
using Content;

namespace Tests.Shared.Tables;

/// <summary>What follows from the tables, as a server has it too: no app runs here.</summary>
public class TableViewsTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so no rows or server settings
    /// leak from one to the next.
    /// </summary>
    private readonly GameTables tables = new();

    [Fact]
    public void OurContentFillsEveryViewAndAnEmptyOneLeavesNothingBehind()
    {
        string[] folders = ["tables", "texts"];
        string content = ContentPlaces.Find().Sources;
        // Load asks for files by name. The first folder that has the file wins, tables before
        // texts, and a name found in neither gives null, just as the second Load below gives for
        // all names.
        tables.Load(name => folders.Select(folder => Path.Combine(content, folder, name)).Where(File.Exists).Select(File.OpenText).FirstOrDefault());
        // Views finds its properties by reflection, so a new public collection on GameTables is
        // checked without a change here. Comparing names with an empty list makes a failure say
        // which views are empty.
        Assert.Equal([], Views().Where(view => view.Count == 0).Select(view => view.Name));

        // The views are full at this point. Loading nothing after Terminate therefore shows
        // whether an old row survives in any of them.
        tables.Terminate();
        tables.Load(_ => null);

        Assert.Equal([], Views().Where(view => view.Count > 0).Select(view => view.Name));
    }

    [Fact]
    public void ScenesAndToursStandInTheirOrder()
    {
        tables.SetTable(Line(30, 1), Line(10, 1), Line(20, 1), Line(15, 2));
        tables.SetTable(Tour(1, 5, 8), Tour(2, 3, 0), Tour(3, 0, 8), Tour(4, 0, 0));
        tables.StroyWrapping();
        tables.WrappingStageStartTutorial();

        Assert.Equal([10, 20, 30], tables.GetStoryGroupTable(1)!.Select(line => line.index));
        Assert.Null(tables.GetStoryGroupTable(3));
        // Sorted by tutorialStart, tour 2 (3) comes before tour 1 (5). Tours 3 and 4 have a start
        // of 0 and are left out.
        Assert.Equal([2, 1], tables.GetStageStartTutorials().Select(tour => tour.index));
        // A tour with both numbers belongs to the start only.
        Assert.Equal(3, tables.GetStageEndTutorial(8)!.Value.index);

        static StoryTable Line(int index, int group) => new() { index = index, group = group };
        static TutorialTable Tour(int index, short start, short end) => new() { index = index, tutorialStart = start, tutorialEnd = end };
    }

    [Fact]
    public void ATableCannotNameAnyClass()
    {
        List<string> complaints = [];
        using StringReader text = new("index,className\n1,TutorialStep1\n2,System.Diagnostics.Process\n3,TutorialStep2");

        var rows = CsvTable.ReadTable<TutorialTable>(text, "tutorial.csv", complaints.Add);

        Assert.Equal([1, 3], rows.Keys);
        Assert.StartsWith("tutorial.csv(3): row skipped.", Assert.Single(complaints));
    }

    [Fact]
    public void TheServerHasTheLastWordUntilTheNextSignIn()
    {
        tables.SetTable(new FloorTable { index = 90100, themeList = 1 });
        tables.SetTable(new ItemTable { index = 5, show = 1 });
        tables.SetTable(
            new GachaTable { index = 1, type = 0, itemId = 100 },
            new GachaTable { index = 2, type = 2, itemId = 100, probability = 3 });
        tables.SetTable(Offer(1, onSale: 0), Offer(2, onSale: 1));
        // Two settings come for the same floor, and the expected text shows begin 7, so the first
        // one counts.
        tables.SetThemeConfigData(new ThemeConfigData { id = 90100, begin = 7 });
        tables.SetThemeConfigData(new ThemeConfigData { id = 90100, begin = 8 });
        tables.SetItemConfigData(new ItemConfigData { id = 5 });
        // The setting goes by itemId 100, which both lots have, but only the lot of type 0 takes
        // the 50 and the end 9. The lot of type 2 keeps its own 3.
        tables.SetGachaConfigData(new GachaConfigData { id = 100, probability = 50, end = 9 });
        tables.SetShopConfigData(new ShopConfigData { id = 1, onSale = 1 });
        tables.SetShopConfigData(new ShopConfigData { id = 2, onSale = 0 });
        Assert.Equal("0 7; 0; 50 9; 3; 1", Told());

        tables.ClearServerSettings();

        // The tables' own values are back: the floor's theme 1 with no begin, the item shown, and
        // offer 2 on sale instead of offer 1. The helpers' part is empty because lot 1 has no
        // probability of its own.
        Assert.Equal("1 0; 1; ; 3; 2", Told());

        string Told()
        {
            // Settings reach the groups and tabs through wrapping, so each telling wraps anew
            // before it reads.
            tables.WrapTownTables();
            tables.GachaTableWrapping();
            tables.ShopTableWrapping();
            tables.GetFloorTable(90100, out FloorTable? floor);
            var helpers = tables.GetGachaGroup(0)?.Select(lot => $"{lot.probability} {lot.end}");
            return $"{floor!.Value.themeList} {floor.Value.saleBeginTime}; {tables.GetItemTable(5)!.Value.show}; "
                + $"{string.Join(' ', helpers ?? [])}; {tables.GetGachaGroup(2)![0].probability}; "
                + string.Join(' ', tables.GetTabShopTableList(ShopTabTalbeType.Gold)!.Select(offer => offer.mTable.index));
        }
    }

    [Fact]
    public void ChancesFollowTheServerAndTheLuckyWeek()
    {
        // Lot 100 gets eventProb 9 only strictly between begin and end: at 10 and at 20 it still
        // has 5. The lucky event adds param2 to the lot named by param1, so 110 has 5 + 10 = 15.
        // With -5 its chance falls to 0 and the lot drops out of the list.
        tables.SetTable(new GachaTable { index = 1, itemId = 100, probability = 5 }, new GachaTable { index = 2, itemId = 110, probability = 5 });
        tables.GachaTableWrapping();
        tables.SetGachaConfigData(new GachaConfigData { id = 100, probability = 5, eventProb = 9, begin = 10, end = 20 });
        EventMasterData luck = new() { param1 = 110, param2 = 10 };

        Assert.Equal([5, 5], Chances(now: 10, null));
        Assert.Equal([9, 15], Chances(now: 11, luck));
        luck.param2 = -5;
        Assert.Equal([5], Chances(now: 20, luck));

        IEnumerable<int> Chances(long now, EventMasterData? lucky) =>
            tables.GetCharacterGachaGroup(0, now, lucky)!.Select(lot => lot.probability);
    }

    [Theory]
    [InlineData(9, "1")]
    [InlineData(10, "1 2")]
    [InlineData(20, "1 3")]
    public void AHelperCanBeDrawnInHisTime(long now, string lots)
    {
        // The begin counts and the end doesn't: at 10 lot 2 is there, at 20 it is gone and lot 3
        // has come. A begin or end of 0 sets no limit on that side.
        tables.SetTable(
            new GachaTable { index = 1, itemId = 100, probability = 5 },
            new GachaTable { index = 2, itemId = 110, probability = 5, begin = 10, end = 20 },
            new GachaTable { index = 3, itemId = 120, probability = 5, begin = 20 });
        // What the server says of a helper's chance is no word on when he comes.
        tables.SetGachaConfigData(new GachaConfigData { id = 100, probability = 5, begin = 30, end = 40 });
        tables.GachaTableWrapping();

        Assert.Equal(lots, string.Join(' ', tables.GetCharacterGachaGroup(0, now, luck: null)!.Select(lot => lot.index)));
    }

    [Fact]
    public void WhatIsSoldOutMovesToTheEnd()
    {
        // A higher sort stands first and equal ones go by index, hence 2, 1, 3, 4.
        tables.SetTable(Offer(1, sort: 5), Offer(2, sort: 9), Offer(3, sort: 5), Offer(4, sort: 1));
        tables.ShopTableWrapping();
        Assert.Equal([2, 1, 3, 4], Order());

        // Each offer has a limit of 2, so one purchase changes nothing and the second sends offer
        // 2 to the end. The count is set before the sorting that looks at it.
        tables.ShopTableLimitDataChange(new ShopLimit { productId = 2, count = 1 });
        tables.ShopTableSorting(2);
        Assert.Equal([2, 1, 3, 4], Order());

        tables.ShopTableLimitDataChange(new ShopLimit { productId = 2, count = 2 });
        tables.ShopTableSorting(2);
        Assert.Equal([1, 3, 4, 2], Order());
        // The number is a place counted from 0, not an index: offer 4 exists, but four offers end
        // at place 3.
        Assert.Null(tables.GetTabShopTable(ShopTabTalbeType.Gold, 4));

        IEnumerable<int> Order() => tables.GetTabShopTableList(ShopTabTalbeType.Gold)!.Select(offer => offer.mTable.index);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(3, 2)]
    [InlineData(7, 2)]
    [InlineData(8, 3)]
    [InlineData(99, 3)]
    public void MedalsLeadToTheNextStepOfThePass(int medals, int step)
    {
        // The steps cost 3, 5 and 2 medals, which add up to 3, 8 and 10. With 7 medals the player
        // is still on step 2, with 8 he goes on to step 3, and 99 keep him on that last step.
        // Index 0 needs nothing.
        tables.SetTable(Step(1, 3), Step(2, 5), Step(3, 2));
        tables.SetPlayPassTable();

        Assert.Equal(step, tables.GetPlayPassNextLevelIndex(month: 4, medals));
        Assert.Equal((0, 8, 10), (Needed(0), Needed(2), Needed(3)));

        int Needed(int index) => tables.GetNeedPlayPassMedal(4, index);
        static PlayPassTable Step(short index, short medal) => new() { index = index, month = 4, medal = medal };
    }

    /// <summary>
    /// Gives offers that differ only in what a test is about. The limit of 2 is what the test of
    /// sold-out offers counts against.
    /// </summary>
    private static ShopTable Offer(int index, short onSale = 1, int sort = 0) =>
        new() { index = index, tab = (short)ShopTabTalbeType.Gold, onSale = onSale, sort = sort, limitCount = 2 };

    /// <summary>Everything that is worked out from tables.</summary>
    private IEnumerable<(string Name, int Count)> Views() => typeof(GameTables)
        .GetProperties(BindingFlags.Public | BindingFlags.Instance)
        .Select(view => (view.Name, view.GetValue(tables) as ICollection))
        .Where(view => view.Item2 != null)
        .Select(view => (view.Name, view.Item2!.Count));
}
