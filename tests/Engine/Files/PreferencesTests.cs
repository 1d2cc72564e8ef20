namespace Engine.Tests.Files;

public sealed class PreferencesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("preferences-").FullName;

    private string File => Path.Combine(folder, "preferences.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void AChangeIsThereAtTheNextStart()
    {
        using (App app = Start())
        {
            app.Preferences.Set("level", 7);
            app.Preferences.Set("volume", 0.25f);
            app.Preferences.Set("name", "\"Ann\" 안나");
            app.Preferences.Set("gone", 1);
            app.Preferences.Set("broken", float.NaN);
            app.Preferences.Delete("gone");
            app.Step();

            using App later = Start();
            Preferences read = later.Preferences;
            Assert.Equal((7, 0.25f, "\"Ann\" 안나", false),
                (read.Int("level"), read.Float("volume"), read.Text("name"), read.Has("gone")));
        }
    }

    [Fact]
    public void ABrokenFileIsKeptAside()
    {
        System.IO.File.WriteAllText(File, "{\"level\": 7,");
        List<string> log = [];
        using App app = Start();
        app.LogSink = (_, line) => log.Add(line);

        app.Preferences.Set("level", 1);
        app.Step();

        Assert.Contains(File, Assert.Single(log));
        Assert.Equal("{\"level\": 7,", System.IO.File.ReadAllText(Directory.GetFiles(folder, "*.broken").Single()));
    }

    [Fact]
    public void WithoutAPlayersFolderNothingIsWritten()
    {
        using App app = App.Headless();
        app.Preferences.Set("level", 7);
        app.Step();

        Assert.Equal(7, app.Preferences.Int("level"));
        Assert.False(app.Storage.IsLasting);
    }

    private App Start()
    {
        App app = App.Headless();
        app.Storage.Persistent = folder;
        return app;
    }
}
