/*
 * Checks how assets are found, replaced and cached as sources are mounted and unmounted. Most
 * tests mount texts held in memory, others folders of small pictures or zip bundles written to the
 * temporary folder, and then load by name. A source mounted later hides the same names in earlier
 * ones, and what was loaded before has to follow without disturbing the rest. Lines that the app
 * logs are gathered in a list, so tests can count the complaints.
 */
using System.IO.Compression;
using SkiaSharp;

namespace Tests.Engine.Contents;

public sealed class AssetsTests : FolderTest
{
    private readonly List<string> log = [];

    public AssetsTests()
    {
        app.LogSink = (_, line) => log.Add(line);
        app.Assets.UseNothingPackaged();
    }

    [Fact]
    public void FindsAnyLetterCaseAndMissingExtensionsBelowTheRoot()
    {
        app.Assets.Mount(new AssetTexts { ["Data/Tiles/Box.txt"] = "a box" }, "Data/");

        Assert.Equal("a box", app.Assets.Load<string>("tiles/BOX.txt"));
        Assert.Equal("a box", app.Assets.Load<string>("tiles/box"));
        // The root "Data/" is cut off the names, so the full path finds nothing.
        Assert.Null(app.Assets.Load<string>("Data/Tiles/Box.txt"));
    }

    [Fact]
    public void LaterSourcesHideEarlierOnesUntilTheyGo()
    {
        app.Assets.Mount(new AssetTexts { ["a.xml"] = "<template name='a' old='1'/>", ["b.txt"] = "old" });
        Template? old = app.Assets.Load<Template>("a");
        AssetMount fresh = app.Assets.Mount(new AssetTexts { ["b.txt"] = "new" });

        Assert.Equal("new", app.Assets.Load<string>("b.txt"));
        app.Assets.Unmount(fresh);
        Assert.Equal("old", app.Assets.Load<string>("b.txt"));
        Assert.NotNull(old);
    }

    [Fact]
    public void ANewSourceReplacesOnlyWhatItHides()
    {
        app.Assets.Mount(PicturesIn("old", "a.png", "b.png"));
        Page? a = app.Assets.Load<Page>("a.png"), b = app.Assets.Load<Page>("b.png");
        Assert.NotNull(b);

        app.Assets.Mount(PicturesIn("new", "a.png"));

        // "a.png" is hidden by the new folder and has to be loaded anew, while "b.png" must stay
        // the very same object, as others may still hold it.
        Assert.NotSame(a, app.Assets.Load<Page>("a.png"));
        Assert.Same(b, app.Assets.Load<Page>("b.png"));
    }

    [Fact]
    public void WhatIsInUseIsTheSameAfterAnyTrim()
    {
        app.Assets.Mount(PicturesIn("old", "a.png"));
        Page? shown = app.Assets.Load<Page>("a.png");
        for (int i = 0; i < 9; i++)
            app.Assets.Trim();

        // Comparing with the page here also keeps it referenced during the loop, so it counts as
        // in use.
        Assert.Same(shown, app.Assets.Load<Page>("a.png"));
    }

    [Fact]
    public void ANewAtlasLeavesNoSpriteOfTheOldOne()
    {
        app.Assets.Mount(new AssetTexts { ["atlas/board.csv"] = SpriteTable.Write([Sprite("crate", 1), Sprite("gone", 2)]) });
        Assert.NotNull(app.Assets.Sprite("gone"));

        // A table of the same name replaces the earlier one as a whole and isn't merged with it:
        // "crate" moves to 3 and "gone" disappears.
        app.Assets.Mount(new AssetTexts { ["atlas/board.csv"] = SpriteTable.Write([Sprite("crate", 3)]) });

        Assert.Equal(Sprite("crate", 3), app.Assets.Sprite("crate"));
        Assert.Null(app.Assets.Sprite("gone"));
    }

    [Fact]
    public void ANewSourceBringsNewTemplatesAndAnimators()
    {
        TemplateLibrary templates = app.Service<TemplateLibrary>();
        app.Assets.Mount(new AssetTexts { ["a.xml"] = "<template><node name='old'/></template>" });
        Assert.NotNull(templates.Get("a")!.Create().Find("old"));
        // These early questions matter: an answer remembered from now, even that "b" doesn't
        // exist, would be wrong after the next mount.
        Assert.False(templates.Has("b"));
        Assert.NotEmpty(app.Service<AnimatorLibrary>().Check("c"));

        app.Assets.Mount(new AssetTexts
        {
            ["a.xml"] = "<template><node name='new'/></template>", ["b.xml"] = "<template/>",
            ["animators/c.xml"] = "<animator><state name='idle'/></animator>",
        });

        Assert.NotNull(templates.Get("a")!.Create().Find("new"));
        Assert.True(templates.Has("b"));
        Assert.Empty(app.Service<AnimatorLibrary>().Check("c"));
    }

    [Fact]
    public void ABrokenLineOfASpriteTableCostsOnlyItsSprite()
    {
        string table = SpriteTable.Write([
            new("crate", "a.png", default, default, default, default), new("box", "a.png", default, default, default, default)]);
        app.Assets.Mount(new AssetTexts { ["atlas/board.csv"] = table.Replace("crate,a.png,0", "crate,a.png,x") });

        Assert.Null(app.Assets.Sprite("crate"));
        Assert.NotNull(app.Assets.Sprite("box"));
        Assert.Contains("board.csv(2)", Assert.Single(log));
    }

    [Fact]
    public void WhatIsBuiltInAnswersLast()
    {
        // Both bundles hold the same name, each with its own name as the content, so the text
        // tells which one answered. The writer is closed before the archive, and both before the
        // app reads them.
        foreach (string bundle in new[] { "builtin", "tables" })
        {
            using ZipArchive archive = ZipFile.Open(Path.Combine(folder, bundle), ZipArchiveMode.Create);
            using StreamWriter file = new(archive.CreateEntry("tables/sound.csv").Open());
            file.Write(bundle);
        }
        // Later lines hide earlier ones, so "tables" wins over "builtin", whose file can still be
        // reached through BuiltIn.
        File.WriteAllText(Path.Combine(folder, Assets.MOUNTS), "builtin\ntables\n");
        using App packaged = App.Headless();
        packaged.Assets.Folder = folder;

        Assert.Equal("tables", packaged.Assets.Load<string>("tables/sound.csv"));
        Assert.NotNull(packaged.Assets.BuiltIn?.Find("tables/sound.csv"));
    }

    [Fact]
    public void MissesAndWrongTypesAreNullAndOneLine()
    {
        app.Assets.Mount(new AssetTexts { ["a.txt"] = "no sound" });

        Assert.Null(app.Assets.Load<string>("nothing"));
        Assert.Null(app.Assets.Load<string>("nothing"));
        // The same miss is logged once, however often it is asked for; the wrong type below is a
        // complaint of its own.
        Assert.Single(log);
        Assert.Null(app.Assets.Load<SoundClip>("a.txt"));
        Assert.Equal(2, log.Count);
    }

    [Fact]
    public void ABundleIsReadOnSeveralThreadsAtOnce()
    {
        string file = Path.Combine(folder, "bundle");
        // Each entry is filled with its own number, which fits a byte up to 199, so bytes that one
        // thread reads from another's entry show up.
        byte[][] contents = [.. Enumerable.Range(0, 200).Select(i => Enumerable.Repeat((byte)i, 50_000).ToArray())];
        // The block closes the archive before the bundle is opened, as a zip file gets its
        // directory when it is closed.
        using (ZipArchive archive = ZipFile.Open(file, ZipArchiveMode.Create))
        {
            foreach ((int i, byte[] content) in contents.Index())
            {
                using Stream entry = archive.CreateEntry($"{i}", CompressionLevel.NoCompression).Open();
                entry.Write(content);
            }
        }
        using AssetBundle bundle = AssetBundle.Open(file)!;

        Parallel.For(0, contents.Length, i => Assert.Equal(contents[i], bundle.Read($"{i}")));
    }

    private AssetFolder PicturesIn(string name, params string[] files)
    {
        using SKBitmap picture = new(2, 2);
        foreach (string file in files)
            Screenshot.Save(picture, Path.Combine(folder, name, file));
        // The folder is the root of the source, so the pictures are called just "a.png", and two
        // such folders can hide each other's.
        return new AssetFolder(Path.Combine(folder, name));
    }

    /// <summary>
    /// Just name and x differ between sprites, which is enough to tell an old table from a new one.
    /// </summary>
    private static SpriteInfo Sprite(string name, int x) =>
        new(name, "atlas/board_0.png", new(x, 4, 110, 55), new(110, 55), default, default);

    [Fact]
    public void SpriteTablesSurviveWritingAndReading()
    {
        // Fractions and a negative value would show rounding or a lost sign, as the sprites are
        // compared by value.
        var sprite = new SpriteInfo(
            "crate", "atlas/board_0.png", new(2, 4, 110, 55), new(110.5f, 55), new(1, 2, 3, 4.5f), new(0.5f, -0.25f));
        app.Assets.Mount(new AssetTexts { ["atlas/board.csv"] = SpriteTable.Write([sprite]) });

        Assert.Equal(sprite, app.Assets.Sprite("Crate"));
        Assert.Null(app.Assets.Sprite("crates"));
    }
}
