using System.Text;
using Game.Shell.Bundles;
using Server.Contents;

namespace Tests.Server.Contents;

public class ContentShelfTests : TownTest
{
    [Theory]
    [InlineData("1.0.0")]
    [InlineData("1.4.2")]
    public async Task AGameOfAnyVersionFindsTheClips(string version)
    {
        foreach (string name in (string[])["version.txt", "fox_skill.mp4"])
            Assert.NotNull((await world.Answer(new Uri($"http://town.invalid/content/video/{version}/{name}"), null)).File);
    }

    [Fact]
    public void WhatAnUpdateBuildsMeanwhileIsOfferedToNobody()
    {
        string content = Path.GetDirectoryName(Town)!;
        Build("old");
        ContentShelf shelf = new(content);
        Assert.Equal("old", Assert.Single(Read()).hashCode);
        Build("new");
        Assert.Empty(Read());

        void Build(string hash) => SafeFile.Write(
            Path.Combine(content, "assetbundles", "version.txt"),
            new BundleManifest([new BundleHash { name = "commons", hashCode = hash }]) { mBundleVersion = "1.0.0" }.ToJson());
        List<BundleHash> Read() => BundleManifest.Parse(Encoding.UTF8.GetString(shelf.Fetch("/content/aos/version.txt").Data))!.mBuildHash;
    }
}
