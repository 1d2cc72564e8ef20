namespace Engine.Tests.Files;

public sealed class PreferencesTests : FolderTest
{
    private string File => Path.Combine(folder, "preferences.json");

    [Fact]
    public void AChangeIsThereAtTheNextStart()
    {
        app.Storage.Persistent = folder;
        app.Preferences.Set("level", 7);
        app.Preferences.Set("volume", 0.25f);
        app.Preferences.Set("name", "\"Ann\" 안나");
        app.Preferences.Set("gone", 1);
        app.Preferences.Set("broken", float.NaN);
        app.Preferences.Delete("gone");
        app.Step();

        using App later = App.Headless();
        later.Storage.Persistent = folder;
        Preferences read = later.Preferences;
        Assert.Equal((7, 0.25f, "\"Ann\" 안나", false),
            (read.Int("level"), read.Float("volume"), read.Text("name"), read.Has("gone")));
    }

    [Fact]
    public void ABrokenFileIsKeptAside()
    {
        System.IO.File.WriteAllText(File, "{\"level\": 7,");
        List<string> log = [];
        app.Storage.Persistent = folder;
        app.LogSink = (_, line) => log.Add(line);

        app.Preferences.Set("level", 1);
        app.Step();

        Assert.Contains(File, Assert.Single(log));
        Assert.Equal("{\"level\": 7,", System.IO.File.ReadAllText(Directory.GetFiles(folder, "*.broken").Single()));
    }

    [Fact]
    public void WithoutAPlayersFolderNothingIsWritten()
    {
        app.Preferences.Set("level", 7);
        app.Step();

        Assert.Equal(7, app.Preferences.Int("level"));
        Assert.False(app.Storage.IsLasting);
    }
}
