/*
 * Checks the size, places and reports of a Table with two columns. Fill adds cells of 100 by 50,
 * and with gaps of 10 and 20 the expected numbers follow from that.
 */
namespace Tests.Engine.Widgets;

public sealed class TableTests : AppTest
{
    private readonly Table table;

    public TableTests()
    {
        table = new Node("table", app.Root).Add<Table>();
        table.Columns = 2;
        table.Gap = new(10, 20);
    }

    [Fact]
    public void AClearedAndRefilledTableCountsItsNewRowsOnly()
    {
        Fill(5);
        // Five cells make three rows: 100 + 10 + 100 wide and 3 * 50 + 2 * 20 high. No step is
        // needed before the size is read.
        Assert.Equal(new(210, 190), table.Size);

        foreach (var row in table.Node.Children.ToArray())
            row.Destroy();
        Fill(2);

        Assert.Equal(new(210, 50), table.Size);
    }

    [Fact]
    public void HiddenChildrenTakeNoRoom()
    {
        Fill(3);
        table.Node.Children[0].Active = false;

        app.Step();

        // The two that are left share one row, centred on the table: half of 100 + 10 is 55.
        Assert.Equal(new(-55, 0), table.Node.Children[1].Position);
        Assert.Equal(new(55, 0), table.Node.Children[2].Position);
    }

    [Fact]
    public void ReportsOnlyWhenSomethingMoved()
    {
        Fill(2);
        app.Step();
        int reports = 0;
        table.LaidOut.Add(() => reports++);

        app.Step(3);
        Assert.Equal(0, reports);
        table.Node.Children[0].Get<Area>()!.Size = new(300, 50);
        app.Step(3);
        Assert.Equal(1, reports);
        // Called directly, it reports at once, even though nothing has changed since the last
        // report.
        table.Reposition();
        Assert.Equal(2, reports);
    }

    [Fact]
    public void APressedButtonDoesNotShakeItsNeighbours()
    {
        Fill(2);
        var button = table.Node.Children[0];
        button.Add<Button>();
        app.Step();

        Touch.Hold(button.WorldPosition);
        app.Step(10);

        // The press shows in Squash alone, and the layout must not count it as a smaller cell.
        Assert.True(button.Squash < 1);
        Assert.Equal(new(210, 50), table.Size);
    }

    private void Fill(int count)
    {
        for (int i = 0; i < count; i++)
            new Node($"{i}", table.Node).Add<Area>().Size = new Vector2(100, 50);
    }
}
