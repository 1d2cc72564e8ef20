using Bench;

namespace Tests.Server.Lobby;

public class NoticeBoardTests : TownTest
{
    [Fact]
    public void EveryBannerHasItsPicture()
    {
        Visitor fern = new Visitor(world).SignIn();
        HashSet<string> seen = [];
        for (int day = 0; day < 28; day++)
        {
            BannerData[] banners = fern.SignIn().Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).banners;
            Assert.InRange(banners.Length, 2, 6);
            seen.UnionWith(banners.Select(it => it.bannerEn));
            clock.Pass(24 * 3600);
        }
        Assert.All(seen, picture =>
            Assert.Equal([0x89, .. "PNG"u8], world.Answer(new Uri($"{GameConfiguration.HOME}/content/img/{picture}"), null).Result.Data[..4]));
        Assert.Equal(404, world.Answer(new Uri($"{GameConfiguration.HOME}/content/img/nothing.png"), null).Result.Status);
    }
}
