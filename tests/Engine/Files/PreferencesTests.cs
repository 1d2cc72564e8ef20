/*
 * Stores preferences in the test's own folder and reads them back, through a second App or from
 * the file itself. Storage.Persistent has to name the folder first; changes then reach the file
 * with a step, with Save, or when the App is disposed. Several tests damage the file or let more
 * than one App write to it, to see that nothing stored is lost. Where another App was made in
 * between, app.Bind comes before app is used again.
 */
namespace Tests.Engine.Files;

public sealed class PreferencesTests : FolderTest
{
    /// <summary>
    /// Hides the File class of System.IO within these tests, which is why that one is written out
    /// in full.
    /// </summary>
    private string File => Path.Combine(folder, "preferences.json");

    [Fact]
    public void AChangeIsThereAtTheNextStart()
    {
        app.Storage.Persistent = folder;
        app.Preferences.Set("level", 7);
        app.Preferences.Set("volume", 0.25f);
        app.Preferences.Set("name", "\"Ann\" 안나");
        app.Preferences.Set("gone", 1);
        // JSON has no number for this, and it mustn't keep the other values from being stored.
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
    public void WhatAnotherVersionStoredGoesBackAsItCame()
    {
        System.IO.File.WriteAllText(File, """{"level": 7, "rooms": [1, 2], "lit": true}""");
        app.Storage.Persistent = folder;
        // A value of another kind reads as null, and asking for it mustn't change what is stored.
        Assert.Null(app.Preferences.Int("lit"));
        app.Preferences.Set("level", 8);
        app.Step();

        // Without white space only the values and their order are compared, not the layout.
        string stored = string.Concat(System.IO.File.ReadAllText(File).Where(letter => !char.IsWhiteSpace(letter)));
        Assert.Equal("""{"level":8,"rooms":[1,2],"lit":true}""", stored);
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
        // Single demands exactly one such file, with the broken text unchanged.
        Assert.Equal("{\"level\": 7,", System.IO.File.ReadAllText(Directory.GetFiles(folder, "*.broken").Single()));
    }

    [Fact]
    public void ADrawnGameSavesAsideAndLosesNothingAtItsEnd()
    {
        // Nothing calls Save here, so disposing the App has to finish whatever is still being
        // written.
        using (App drawn = new() { IsHeadless = false })
        {
            drawn.Storage.Persistent = folder;
            for (int i = 0; i < 20; i++)
            {
                drawn.Preferences.Set("level", i);
                drawn.Preferences.Set($"stage{i}", i);
                drawn.Step();
            }
        }
        app.Bind();
        app.Storage.Persistent = folder;

        Assert.Equal(19, app.Preferences.Int("level"));
        // Every stage must be there as well as the last level: neither a lost write nor an older
        // one that lands late would pass.
        Assert.All(Enumerable.Range(0, 20), i => Assert.Equal(i, app.Preferences.Int($"stage{i}")));
    }

    [Theory]
    [InlineData("{\"level\": 9,")]
    [InlineData("")]
    [InlineData("\0\0\0\0\0\0\0\0")] // a power cut can leave a file of the right length without anything in it
    public void TheFileBeforeTakesTheBrokenOnesPlace(string broken)
    {
        app.Storage.Persistent = folder;
        app.Preferences.Set("level", 8);
        // Two saves are needed: the second makes the file with 8 the one before, which is what
        // remains when the file with 9 is broken.
        app.Preferences.Save();
        app.Preferences.Set("level", 9);
        app.Preferences.Save();
        System.IO.File.WriteAllText(File, broken);

        // The second start shows that the first didn't spoil the good copy while recovering.
        for (int start = 0; start < 2; start++)
        {
            using App later = App.Headless();
            later.LogSink = (_, _) => { };
            later.Storage.Persistent = folder;
            Assert.Equal(8, later.Preferences.Int("level"));
        }
    }

    [Fact]
    public void AnEditorsMarkInFrontDoesNoHarm()
    {
        // This encoding puts a byte order mark in front of the text.
        System.IO.File.WriteAllText(File, "{\"level\": 7}", System.Text.Encoding.UTF8);
        app.Storage.Persistent = folder;

        Assert.Equal(7, app.Preferences.Int("level"));
    }

    [Fact]
    public void TwoCopiesUndoNothingOfEachOther()
    {
        app.Storage.Persistent = folder;
        app.Preferences.Set("gone", 1);
        app.Preferences.Set("volume", 1);
        app.Step();
        using (App other = App.Headless())
        {
            // This copy begins with what app has stored and writes its changes when it is
            // disposed, without a step.
            other.Storage.Persistent = folder;
            other.Preferences.Set("volume", 3);
            other.Preferences.Raise("stage", 9);
            other.Preferences.Delete("gone");
        }
        app.Bind();
        // In memory app still has volume 1 and "gone". It may store only what it changed itself,
        // so the other's 3 and its deletion stay, and raising to 4 doesn't lower the 9.
        app.Preferences.Set("name", "Ann");
        app.Preferences.Raise("stage", 4);
        app.Step();

        Preferences both = app.Preferences;
        Assert.Equal((3, 9, "Ann", false), (both.Int("volume"), both.Int("stage"), both.Text("name"), both.Has("gone")));
    }

    [Fact]
    public async Task CopiesThatWriteAtOnceWaitForEachOther()
    {
        // Each copy writes 20 keys of its own to the one file, a write per step, so each write
        // must keep what the others have stored meanwhile.
        await Task.WhenAll(Enumerable.Range(0, 4).Select(copy => Task.Run(() =>
        {
            using App mine = App.Headless();
            mine.Storage.Persistent = folder;
            for (int i = 0; i < 20; i++)
            {
                mine.Preferences.Set($"{copy}-{i}", i);
                mine.Step();
            }
        })));

        app.Bind();
        app.Storage.Persistent = folder;
        // Counts through 4 * 20 keys: 47 stands for "2-7".
        Assert.All(Enumerable.Range(0, 80), i => Assert.True(app.Preferences.Has($"{i / 20}-{i % 20}")));
    }

    [Fact]
    public void AFolderThatCantBeWrittenIsToldOnce()
    {
        // A plain file stands where a folder would be needed, so nothing can be made below it.
        System.IO.File.WriteAllText(File, "");
        List<string> log = [];
        app.Storage.Persistent = Path.Combine(File, "below");
        app.LogSink = (_, line) => log.Add(line);
        int told = 0;
        app.Preferences.Unsaved.Add(() => told++);

        for (int i = 0; i < 3; i++)
        {
            app.Preferences.Set("level", i);
            app.Step();
        }

        Assert.Contains("below", Assert.Single(log));
        // Three saves fail, but the player hears of it once.
        Assert.Equal(1, told);
    }

    [Fact]
    public void WithoutAPlayersFolderNothingIsWritten()
    {
        app.Preferences.Set("level", 7);
        app.Step();

        // The value is kept in memory for as long as the app runs.
        Assert.Equal(7, app.Preferences.Int("level"));
        Assert.False(app.Storage.IsLasting);
    }
}
