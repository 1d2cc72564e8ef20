namespace Tests.Game.Shell;

public sealed class FileUtilsTests : AppTest
{
    private readonly AssetTexts files = new();

    public FileUtilsTests() => app.Assets.UseNothingPackaged();

    [Fact]
    public void ARecordLoadsAsAWholeOrNotAtAll()
    {
        files["plans/good.json"] = """{ "rooms": 3, "later": true }""";
        files["plans/bad.json"] = """{ "rooms": "three" }""";
        app.Assets.Mount(files);

        Assert.Equal(3, FileUtils.LoadJsonFile<Plan>("plans/good.json").rooms);
        var problem = Assert.Throws<InvalidDataException>(() => FileUtils.LoadJsonFile<Plan>("plans/bad.json"));
        Assert.Contains("plans/bad.json", problem.Message);
        Assert.Throws<FileNotFoundException>(() => FileUtils.LoadJsonFile<Plan>("plans/none.json"));
        Assert.Null(FileUtils.LoadJsonResource<Plan>("plans/none.json"));
        app.Assets.MountBuiltIn(files);
        Assert.Null(FileUtils.LoadJsonResource<Plan>("plans/bad.json"));
    }

    [Fact]
    public void ASavedRecordIsReadBack()
    {
        string path = ResourceUtils.ToCacheAssetsPath("plan.json");
        FileUtils.SaveJsonFile(path, new Plan { rooms = 2, kind = Kind.Attic });

        files["plan.json"] = File.ReadAllText(path);
        app.Assets.Mount(files);

        Plan read = FileUtils.LoadJsonFile<Plan>("plan.json");
        Assert.Equal((2, Kind.Attic), (read.rooms, read.kind));
        Assert.Contains("\"Attic\"", File.ReadAllText(path));
    }

    private enum Kind { Cellar, Attic }

    private sealed class Plan
    {
        public int rooms;
        public Kind kind;
    }
}
