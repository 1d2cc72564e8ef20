namespace Tests.Server.Contents;

public class ServerInfoTests : TownTest
{
    /// <summary>Many a proxy keeps for itself under which name it was asked, and what the town takes for its own leads nowhere.</summary>
    [Fact]
    public async Task GamesGoOnAskingOnTheWayThatLedToTheTown()
    {
        var info = PacketCodec.Read<DomainInfo>((await world.Answer(new Uri("http://127.0.0.1:7450/production"), null)).Data)!;
        Assert.All([info.service, info.resource, info.versions[0].resource], it => Assert.StartsWith(GameConfiguration.HOME, it));
    }
}
