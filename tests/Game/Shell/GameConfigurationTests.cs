using Version = Shared.Packets.Version;

namespace Tests.Game.Shell;

public class GameConfigurationTests
{
    [Theory]
    [InlineData(DomainType.Production, "https://live/production")]
    [InlineData(DomainType.Beta, "https://live/beta")]
    [InlineData(DomainType.Qa, "https://dev/qa")]
    [InlineData(DomainType.Dev, "https://dev/develop")]
    public void EachDomainAsksItsOwnServer(DomainType domain, string address)
    {
        GameConfiguration conf = new()
        {
            mConnectDomainType = domain, mServerInfoBase = "https://live", mServerInfoBaseDev = "https://dev",
        };
        Assert.Equal(address, conf.ServerInfoURL);
    }

    [Fact]
    public void TheFirstEntryOfTheRunningVersionSaysWhereItsContentLies()
    {
        GameConfiguration conf = new() { mImageURL = "https://img/" };
        Assert.Equal(("version.txt", ""), (conf.GetPatchVersionUrl(), conf.GetResourcePatchUrl("img")));
        DomainInfo info = new()
        {
            resource = "https://all",
            versions =
            [
                new Version { resource = "https://none" },
                new Version { version = "1.2", resource = "https://old" },
                new Version { version = "1.2.0 ", resource = "https://own", isReview = 2 },
                new Version { version = "1.2.0", resource = "https://twin", isReview = 1 },
            ],
        };

        Assert.False(conf.SetDomainAndVesionCheck(info, "1.3.0"));
        Assert.True(conf.mAppReview);
        Assert.True(conf.SetDomainAndVesionCheck(info, "1.2.0"));

        Assert.False(conf.mAppReview);
        Assert.Equal("https://own/aos/version.txt", conf.GetPatchVersionUrl());
        Assert.Equal("https://all/video/3/version.txt", conf.GetVideoUrl("3"));
        Assert.Equal("https://img/", conf.GetResourcePatchUrl("img"));
    }
}
