namespace Tests.Game.Shell.Bundles;

public class BundleManifestTests
{
    [Theory]
    [InlineData("1.2.3", 1002003000)]
    [InlineData("1.2.3.4.5", 1002003004)]
    [InlineData("1.x.3", 1000003000)]
    [InlineData("1.2.1000", 10021000000)]
    [InlineData("1.2", 0)]
    [InlineData("10", 0)]
    [InlineData("", 0)]
    public void VersionsBecomeNumbersThatGrowWithThem(string version, ulong code) =>
        Assert.Equal(code, new BundleManifest([]) { mBundleVersion = version }.ToVersionCode());

    [Theory]
    [InlineData("1.0.3", "tiles", "0a1b", true)]
    [InlineData("../..", "tiles", "0a1b", false)]
    [InlineData("1.0.3/..", "tiles", "0a1b", false)]
    [InlineData("", "tiles", "0a1b", false)]
    [InlineData("1.0.3", "../tiles", "0a1b", false)]
    [InlineData("1.0.3", "a\\\\b", "0a1b", false)]
    [InlineData("1.0.3", "..", "0a1b", false)]
    [InlineData("1.0.3", "tiles", "../0a1b", false)]
    public void OnlyHarmlessNamesAreRead(string version, string name, string hash, bool isRead)
    {
        string json = $$"""{ "mBundleVersion": "{{version}}", "mBuildHash": [{ "name": "{{name}}", "hashCode": "{{hash}}", "size": 5 }] }""";

        Assert.Equal(isRead, BundleManifest.Parse(json) != null);
    }

    [Theory]
    [InlineData("")]
    [InlineData("<html>")]
    [InlineData("[1]")]
    [InlineData("""{ "mBundleVersion": "1.0.0", "mBuildHash": [null] }""")]
    [InlineData("""{ "mBundleVersion": "1.0.0" }""")]
    public void OtherTextsAreNoManifest(string text) => Assert.Null(BundleManifest.Parse(text));

    [Fact]
    public void WhatIsWrittenIsReadAgain()
    {
        BundleHash file = new() { name = "a", hashCode = "1", version = 2, size = 3, cache = AssetCacheType.Caching, loaded = true };
        var written = new BundleManifest([file])
        {
            mBundleVersion = "1.0.3.2", mBundleCount = 1, mBundleVolume = 3, mDownloadUrl = "http://x",
        };

        Assert.Equal(written.ToJson(), BundleManifest.Parse(written.ToJson())!.ToJson());
    }

    [Fact]
    public void SameContentStaysAndOtherIsReplacedInPlace()
    {
        BundleHash packagedA = new() { name = "a", hashCode = "1" }, packagedB = new() { name = "b", hashCode = "1" };
        BundleHash serverA = new() { name = "a", hashCode = "2" }, serverB = new() { name = "b", hashCode = "1" };
        BundleHash serverC = new() { name = "c" };
        OrderedDictionary<string, BundleHash> table = [];

        new BundleManifest([packagedA, packagedB]).ChecksumHash(table);
        new BundleManifest([serverC, serverB, serverA]).ChecksumHash(table);

        Assert.Equal([serverA, packagedB, serverC], table.Values);
    }

    [Fact]
    public void HeldBundlesReplaceOnlyTheSameContent()
    {
        BundleHash server = new() { name = "a", hashCode = "2" }, other = new() { name = "b", hashCode = "2" };
        BundleHash held = new() { name = "a", hashCode = "2", loaded = true }, old = new() { name = "b", hashCode = "1", loaded = true };
        OrderedDictionary<string, BundleHash> table = new() { ["a"] = server, ["b"] = other };

        new BundleManifest([held, old, new() { name = "c", loaded = true }]).ChangeCacheHash(table);

        Assert.Equal([held, other], table.Values);
    }

    [Fact]
    public void VideosAreReplacedByNewerRevisionsOnly()
    {
        BundleHash known = new() { name = "a", version = 2 };
        OrderedDictionary<string, BundleHash> table = new() { ["a"] = known };

        new BundleManifest([new() { name = "a", version = 2, hashCode = "x" }]).ChecksumVersion(table);
        Assert.Same(known, table["a"]);
        new BundleManifest([new() { name = "a", version = 3 }]).ChecksumVersion(table);
        Assert.Equal(3u, table["a"].version);
    }
}
