using Content;

namespace Tests.Game.Shell.Bundles;

/// <summary>Packaged are "tiles" and "fonts"; the server has whatever a test gives it.</summary>
public sealed class AssetBundleManagerTests : FolderTest
{
    private const int DOWNLOAD_FAILED = 100000076;

    private readonly Server server = new();
    private readonly AssetBundleManager manager;

    public AssetBundleManagerTests()
    {
        app.LogSink = (_, _) => { };
        app.Http.Transport = server;
        app.Assets.Folder = folder;
        app.Assets.UseNothingPackaged();
        Directory.CreateDirectory(Path.Combine(folder, "assetbundles"));
        Package("tiles", "packaged tile");
        Package("fonts", "packaged font");
        manager = AssetBundleManager.Instance;
    }

    [Fact]
    public void AssetsAreFoundInAnyLetterCaseAndTheNewestFirst()
    {
        manager.LoadFileAssetBundle("tiles");
        Assert.Equal("packaged tile", manager.DataResourceLoad<string>("TILES/A.txt"));
        Assert.Null(manager.DataResourceLoad<string>("fonts/a.txt"));

        byte[] pack = server.Files["more"] = Pack("tiles", "new tile");
        manager.CachedDownloadUrl = "http://content/aos";
        manager.mAssetBundleHashs["more"] = new() { name = "more", hashCode = BundleHash.Of(pack), loaded = true, cache = AssetCacheType.Caching };
        Preload();

        Assert.Equal("new tile", manager.DataResourceLoad<string>("tiles/a.txt"));
    }

    [Fact]
    public void OnlyTheFontsSurviveARelease()
    {
        manager.LoadFileAssetBundle("tiles");
        manager.LoadFileAssetBundle("fonts");

        manager.Release(unload: true);

        Assert.Null(manager.DataResourceLoad<string>("tiles/a.txt"));
        Assert.Equal("packaged font", manager.DataResourceLoad<string>("fonts/a.txt"));
    }

    [Fact]
    public void ADownloadIsKeptForTheNextTime()
    {
        byte[] pack = server.Files["tiles"] = Pack("tiles", "new tile");
        string hash = BundleHash.Of(pack);
        manager.CachedDownloadUrl = "http://content/aos";
        manager.AddAssetCache("1.0.1", writing: true);

        Assert.Equal("new tile", Fetch("tiles", hash).Text);
        server.Files.Clear();
        Assert.Equal("new tile", Fetch("tiles", hash).Text);
        Assert.Equal(DOWNLOAD_FAILED, Fetch("tiles", "78").Error);
        Assert.Equal(2, server.Calls);

        Assert.True(manager.ClearAssetCache("1.0.1"));
        Assert.False(manager.ClearAssetCache("1.0.1"));
    }

    [Fact]
    public void ADownloadServesAlsoWhereNoneCanBeKept()
    {
        File.WriteAllText(ResourceUtils.ToCacheAssetsPath("caches"), "no folder");
        byte[] pack = server.Files["tiles"] = Pack("tiles", "new tile");
        manager.CachedDownloadUrl = "http://content/aos";

        Assert.Equal("new tile", Fetch("tiles", BundleHash.Of(pack)).Text);
    }

    [Fact]
    public void OnlyTheRightFileIsKept()
    {
        byte[] pack = Pack("tiles", "new tile");
        manager.CachedDownloadUrl = "http://content/aos";
        manager.AddAssetCache("1.0.1", writing: true);

        foreach (byte[] answer in (byte[][])["<html>Please log in</html>"u8.ToArray(), pack[..^10]])
        {
            server.Files["tiles"] = answer;
            Assert.Equal(DOWNLOAD_FAILED, Fetch("tiles", BundleHash.Of(pack)).Error);
        }
        server.Files["tiles"] = pack;

        Assert.Equal("new tile", Fetch("tiles", BundleHash.Of(pack)).Text);
    }

    [Fact]
    public void ADownloadThatNeverComesEnds()
    {
        byte[] pack = server.Files["tiles"] = Pack("tiles", "new tile");
        manager.CachedDownloadUrl = "http://content/aos";
        app.Http.Slowness = float.PositiveInfinity;

        Assert.Equal(DOWNLOAD_FAILED, Fetch("tiles", BundleHash.Of(pack)).Error);
    }

    [Fact]
    public void WithoutAnAddressNothingIsAsked()
    {
        Assert.Equal(DOWNLOAD_FAILED, Fetch("tiles", "77").Error);
        Assert.Equal(0, server.Calls);
    }

    [Theory]
    [InlineData(true, 2, null, "packaged tile")]
    [InlineData(false, 2, null, "packaged tile")]
    public void PreloadOpensWhatIsHereAndElseOnlyWhatWasPackaged(bool isLoaded, int done, int? error, string tile)
    {
        manager.mBuiltAssetsManifest = new([Built("tiles"), Built("fonts")]);
        manager.mBuiltAssetsManifest.ChecksumHash(manager.mAssetBundleHashs);
        if (!isLoaded)
            manager.mAssetBundleHashs["new"] = new() { name = "new", hashCode = "5", cache = AssetCacheType.CDN };

        Assert.Equal((done, error), Preload());
        Assert.Equal(tile, manager.DataResourceLoad<string>("tiles/a.txt"));
    }

    [Fact]
    public void AMissingPackagedBundleStopsThePreload()
    {
        new BundleManifest([Built("tiles"), Built("gone"), Built("fonts")]).ChecksumHash(manager.mAssetBundleHashs);

        Assert.Equal((null, DOWNLOAD_FAILED), Preload());
        Assert.Equal(["tiles"], manager.mAssetBundles.Keys);
    }

    [Fact]
    public void VideoFoldersAreEmptiedButNotWhatLiesDeeper()
    {
        Assert.False(manager.DeleteVideoCache(""));
        string videos = ResourceUtils.ToCacheAssetsPath("video");
        SafeFile.Write(Path.Combine(videos, "a.mp4"), "a");
        SafeFile.Write(Path.Combine(videos, "kept", "b.mp4"), "b");

        Assert.True(manager.DeleteVideoCache(""));

        Assert.Equal([Path.Combine(videos, "kept", "b.mp4")], Directory.GetFiles(videos, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void OnlyWhatTheServerHasOtherwiseIsFetchedAndOnlyOnce()
    {
        Publish("1.0.1", ("tiles", "changed tile"), ("fonts", "packaged font"), ("levels", "new"));

        Assert.Equal(["tiles", "levels"], Check());
        Assert.Equal((ulong)(server.Files["tiles"].Length + server.Files["levels"].Length), manager.BundleVolume);
        manager.Run(manager.PatchAssetDownloadProcess(_ => Assert.Fail("nothing is missing")));
        app.Step(40);
        Preload();
        Assert.Equal("changed tile", manager.DataResourceLoad<string>("tiles/a.txt"));
        Assert.Equal("packaged font", manager.DataResourceLoad<string>("fonts/a.txt"));

        manager.Release(unload: true);
        Assert.Equal([], Check());
        Preload();
        Assert.Equal("changed tile", manager.DataResourceLoad<string>("tiles/a.txt"));

        string kept = Directory.GetFiles(ResourceUtils.ToCacheAssetsPath("caches/1.0.1/tiles")).Single();
        File.WriteAllBytes(kept, File.ReadAllBytes(kept)[..^10]);
        Assert.Equal(["tiles"], Check());
    }

    [Fact]
    public void ASpoiledDownloadGivesWayToWhatWasPackaged()
    {
        Publish("1.0.1", ("tiles", "changed tile"));
        Check();
        manager.Run(manager.PatchAssetDownloadProcess(_ => Assert.Fail("nothing is missing")));
        app.Step(40);
        Preload();
        string kept = Directory.GetFiles(ResourceUtils.ToCacheAssetsPath("caches/1.0.1/tiles")).Single();
        File.WriteAllBytes(kept, new byte[new FileInfo(kept).Length]);
        server.Files.Remove("tiles");

        manager.Release(unload: true);
        Check();
        Assert.Equal((null, DOWNLOAD_FAILED), Preload());
        Check();
        Preload();

        Assert.Equal("packaged tile", manager.DataResourceLoad<string>("tiles/a.txt"));
    }

    [Fact]
    public void WhatAnUpdateLeavesAsItWasIsNeverFetchedAgain()
    {
        Publish("1.0.1", ("tiles", "changed tile"), ("levels", "new"));
        Update();
        Publish("1.0.2", ("tiles", "tile of today"), ("levels", "new"));
        server.Files.Remove("levels");
        Update();

        // The next start knows of no older version.
        manager.ClearAssetCache("1.0.1");

        Assert.Equal([], Check());
        Preload();
        Assert.Equal("new", manager.DataResourceLoad<string>("levels/a.txt"));
        Assert.Equal("tile of today", manager.DataResourceLoad<string>("tiles/a.txt"));

        void Update()
        {
            Check();
            manager.Run(manager.PatchAssetDownloadProcess(_ => Assert.Fail("nothing is missing")));
            app.Step(40);
            Preload();
            manager.Release(unload: true);
        }
    }

    [Fact]
    public void AFilmIsFetchedAgainUnlessAllOfItIsHere()
    {
        Publish("1.0.0");
        byte[] film = server.Files["swap.mp4"] = "a whole film"u8.ToArray();
        server.Files["films"] = System.Text.Encoding.UTF8.GetBytes(
            new BundleManifest([new BundleHash { name = "swap.mp4", version = 1, size = (ulong)film.Length }]) { mBundleVersion = "1.0.0" }.ToJson());

        Assert.Equal(["swap.mp4"], Check());
        Assert.Equal("", manager.GetVideoURLFromCache("swap.mp4"));
        manager.Run(manager.PatchVideoDownloadProcess(_ => Assert.Fail("nothing is missing")));
        app.Step(20);
        string kept = manager.GetVideoURLFromCache("swap.mp4");
        Assert.Equal(film, File.ReadAllBytes(kept));
        Assert.Equal([], Check());
        Assert.Equal(kept, manager.GetVideoURLFromCache("swap.mp4"));

        File.WriteAllText(kept, "half");
        Assert.Equal(["swap.mp4"], Check());
    }

    [Fact]
    public void AListThatCanNotBeReadIsAskedForAgainWhenThePlayerWants()
    {
        Publish("1.0.0");
        server.Files["version.txt"] = "{ \"mBundleVersion\": \"../..\", \"mBuildHash\": [] }"u8.ToArray();
        bool isDone = false;
        manager.Run(manager.DownloadAssetsManifest("http://content/aos/version.txt", retry: true, found => isDone = found != null));
        app.Step(5);
        Assert.False(isDone);

        Publish("1.0.1");
        app.Step(5);
        Assert.True(isDone);
    }

    /// <summary>What would have to be fetched now.</summary>
    private string[] Check()
    {
        bool isDone = false;
        manager.Run(All());
        app.Step(40);
        Assert.True(isDone);
        return [.. manager.mDownloadList.Select(file => file.mName)];

        IEnumerator<Wait> All()
        {
            yield return Wait.For(manager.Run(manager.PatchChecksumProcess()));
            isDone = true;
        }
    }

    /// <summary>Puts bundles on the server.</summary>
    private void Publish(string version, params (string Name, string Text)[] bundles)
    {
        string packaged = Path.Combine(folder, "assetbundles");
        File.WriteAllText(Path.Combine(packaged, "version.txt"), List(
            "1.0.0", ["tiles", "fonts"], name => File.ReadAllBytes(Path.Combine(packaged, name))));
        foreach ((string name, string text) in bundles)
            server.Files[name] = Pack(name, text);
        server.Files["version.txt"] = System.Text.Encoding.UTF8.GetBytes(
            List(version, bundles.Select(bundle => bundle.Name), name => server.Files[name]));
        server.Files["films"] = System.Text.Encoding.UTF8.GetBytes(List("1.0.0", [], _ => []));
        DomainInfo info = new() { resource = "http://content", versions = [new() { version = "1", resource = "http://content" }] };
        GameSceneManager.Instance.Configuration = new GameConfiguration();
        GameSceneManager.Instance.Configuration.SetDomainAndVesionCheck(info, "1");
    }

    private static string List(string version, IEnumerable<string> names, Func<string, byte[]> read) => new BundleManifest(
        [.. names.Select(name => new BundleHash { name = name, hashCode = BundleHash.Of(read(name)), size = (ulong)read(name).Length })])
    { mBundleVersion = version }.ToJson();

    private static BundleHash Built(string name) => new() { name = name, cache = AssetCacheType.Built, loaded = true };

    private static byte[] Pack(string bundle, string text) =>
        PackedFiles.Pack([new($"Assets/Datas/{bundle}/a.txt", System.Text.Encoding.UTF8.GetBytes(text))]);

    private void Package(string bundle, string text) =>
        File.WriteAllBytes(Path.Combine(folder, "assetbundles", bundle), Pack(bundle, text));

    private (string? Text, int Error) Fetch(string name, string hash)
    {
        (string?, int)? reply = null;
        manager.Run(manager.LoadBundleFromCacheOrDownload(name, hash, 0, (error, bundle) =>
            reply = (bundle == null ? null : Assets.Read<string>(bundle, $"Assets/Datas/{name}/a.txt", ""), error)));
        Assert.True(app.StepUntil(() => reply != null));
        return reply!.Value;
    }

    private (int? Done, int? Error) Preload()
    {
        int? done = null, error = null;
        manager.Run(manager.PatchAssetPreloadProcess((count, _) => done = count, code => error = code));
        app.Step(20);
        return (done, error);
    }

    private sealed class Server : IHttpTransport
    {
        public readonly Dictionary<string, byte[]> Files = [];
        public int Calls;

        public Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
        {
            Calls++;
            string path = call.Address.AbsolutePath;
            string name = Path.GetFileName(path);
            return Task.FromResult(Files.TryGetValue(path.Contains("/video/") && name == "version.txt" ? "films" : name, out byte[]? file)
                ? new HttpReply(200, file)
                : new HttpReply(404, []));
        }
    }
}
