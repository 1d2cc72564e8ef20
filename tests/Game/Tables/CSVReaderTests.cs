/*
 * Checks how CSV text becomes typed rows, untyped rows or single cells, and how records are
 * written back as CSV. Most tests pass text to Read, which mounts it as tables/t.csv and returns
 * the rows keyed by their index column. The constructor routes the app's log into a list, so a
 * test can see which rows were refused. xUnit builds a new instance for each test, so the mounted
 * files and the log start empty.
 */
namespace Tests.Game.Tables;

public sealed class CSVReaderTests : AppTest
{
    private readonly AssetTexts files = new();
    private readonly List<string> log = [];

    public struct Row
    {
        public int index;
        public string name;
        public float share;
        public bool on;
        public BlockColor color;
        public int[]? ids;
        public short[]? counts;
        public BlockColor[]? colors;
        public Vector2 at;
        public Vector2[]? cells;
        public Vector4[]? boxes;
        public Color tint;
    }

    /// <summary>
    /// Being a class with an initialiser, it shows that a field without a column keeps the value
    /// its constructor gave it.
    /// </summary>
    public sealed class Shared
    {
        public int index;
        public int kept = 7;
    }

    public CSVReaderTests()
    {
        app.LogSink = (_, line) => log.Add(line);
        app.Assets.UseNothingPackaged();
    }

    /// <summary>
    /// Text before an opening quote is dropped, so dropped"a,b" gives a,b. In the line with a
    /// quoted cell, a bar drops what precedes it and keeps the comma after it: c|x,y becomes x,y.
    /// </summary>
    [Theory]
    [InlineData("5,a,b", "5|a|b")]
    [InlineData("", "")]
    [InlineData("5,\"a,b\",c", "5|a,b|c")]
    [InlineData("5,dropped\"a,b\",c", "5|a,b|c")]
    [InlineData("5,\"a,b\",c|x,y", "5|a,b|x,y")]
    [InlineData("a|b,c", "a|b|c")]
    public void SplitsLines(string line, string cells) => Assert.Equal(
        cells, string.Join('|', CsvReadHelper.GetColumn(line).Select(cell => cell.Trim('"'))));

    [Fact]
    public void ReadsEveryKindOfField()
    {
        // Headers match fields whatever their case or outer spaces, and the unknown column is
        // ignored. List entries that can't be read keep their place with the default value: x
        // becomes 0 and nobody becomes Blue. Lists work with or without braces.
        Row row = Read<Row>("""
             Index ,NAME,share,on,color,ids,counts,colors,at,cells,boxes,tint,unknown
            5,two\nlines\!,1.5,TRUE,Red,"{1,x,3}","4, 5","Red, nobody","(1.5, 2)","{(1, 2),(3, 4)}","{(0,-1,0,1)}","<1, 0.5, 0, 1>",x
            """)[5];

        Assert.Equal("two\nlines!", row.name);
        Assert.Equal(1.5f, row.share);
        Assert.True(row.on);
        Assert.Equal(BlockColor.Red, row.color);
        Assert.Equal([1, 0, 3], row.ids!);
        Assert.Equal([4, 5], row.counts!);
        Assert.Equal([BlockColor.Red, BlockColor.Blue], row.colors!);
        Assert.Equal(new Vector2(1.5f, 2), row.at);
        Assert.Equal([new Vector2(1, 2), new Vector2(3, 4)], row.cells!);
        Assert.Equal([new Vector4(0, -1, 0, 1)], row.boxes!);
        Assert.Equal(new Color(1, 0.5f, 0), row.tint);
    }

    [Fact]
    public void EmptyCellsLeaveListsAndNamesAlone()
    {
        // An empty cell leaves a list null, while {} makes an empty one.
        Row row = Read<Row>("index,name,share,color,ids,cells\n5,,,,{},")[5];

        Assert.Equal(("", 0f, BlockColor.Blue), (row.name, row.share, row.color));
        Assert.Null(row.ids);
        Assert.Empty(row.cells!);
        Assert.Equal(7, Read<Shared>("index\n1")[1].kept);
    }

    [Fact]
    public void ABrokenRowIsSkippedAndNamed()
    {
        var rows = Read<Row>("index,cells\n1,\"{(1,2)}\"\n2,\"{(1,2),(3)}\"\n3,too,long\n4,\"{(5,6)}\"");

        Assert.Equal([1, 4], rows.Keys);
        Assert.Collection(log, line => Assert.Contains("tables/t.csv(3)", line), line => Assert.Contains("tables/t.csv(4)", line));
    }

    [Fact]
    public void OfTwoRowsWithOneKeyTheLaterStays() =>
        Assert.Equal("b", Assert.Single(Read<Row>("index,name\n1,a\n1,b")).Value.name);

    [Fact]
    public void AMissingFileIsNone() => Assert.Null(CSVReader.Read<Row>("tables/none.csv"));

    [Fact]
    public void WithoutARowTypeValuesShowTheirKind()
    {
        // The row without an id is left out, and the short last row holds just the two values it
        // has.
        files["tables/t.csv"] = "id,\"note\",share,on\r\n7,\"a, b\",1.5,True\n,left out,0,0\n8,c";
        app.Assets.Mount(files);

        var rows = CSVReader.Read("tables/t");

        Assert.Equal(2, rows.Count);
        Assert.Equal([7, "a, b", 1.5f, true], rows[0].Values);
        Assert.Equal([8, "c"], rows[1].Values);
    }

    [Fact]
    public void RecordsAreWrittenWithoutTheirTexts()
    {
        MemoryStream stream = new();
        using (CsvFileWriter writer = new(stream))
        {
            // The header comes from the fields and skips name, a string, so share moves up to
            // second place.
            writer.Write([new Row { index = 3, name = "left out", share = 0.5f, ids = [1, 2] }, new Row { index = 4 }]);
            writer.WriteRow(["a", "b,c", "say \"hi\""]);
        }
        // ToArray still works on a closed MemoryStream, so the bytes can be taken after the writer
        // is disposed.
        CsvFileReader reader = new(new MemoryStream(stream.ToArray()));
        CsvRow row = [];

        Assert.True(reader.ReadRow(row));
        Assert.Equal(["index", "share", "on", "color", "ids"], row.Take(5));
        Assert.True(reader.ReadRow(row));
        Assert.Equal(["3", "0.5", "False", "Blue", "{1,2}"], row.Take(5));
        Assert.True(reader.ReadRow(row));
        Assert.Equal("4", row[0]);
        Assert.True(reader.ReadRow(row));
        Assert.Equal(["a", "b,c", "say \"hi\""], row);
        Assert.False(reader.ReadRow(row));
    }

    private Dictionary<int, T> Read<T>(string text)
    {
        files["tables/t.csv"] = text;
        app.Assets.Mount(files);
        return CSVReader.Read<T>("tables/t.csv")!;
    }
}
