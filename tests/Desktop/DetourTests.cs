using Desktop;

namespace Tests.Server;

public sealed class DetourTests : TownTest
{
    /// <summary>Many a proxy keeps for itself under which name it was asked.</summary>
    [Fact]
    public async Task GamesGoOnAskingTheProxyBeforeATown()
    {
        Detour detour = new("https://family.example/", new Proxy(new WorldTransport(world)));
        HttpReply reply = await detour.Send(
            new HttpCall(new Uri(GameConfiguration.HOME + "/production"), Body: null, new Dictionary<string, string>()), new Progress<float>(), default);
        DomainInfo info = PacketCodec.Read<DomainInfo>(reply.Data)!;
        Assert.Equal(
            ("https://family.example", "https://family.example/content", "https://family.example/content"),
            (info.service, info.resource, info.versions[0].resource));
    }

    private sealed class Proxy(IHttpTransport town) : IHttpTransport
    {
        public Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort) =>
            town.Send(call with { Address = new Uri($"http://127.0.0.1:7450{call.Address.PathAndQuery}") }, progress, abort);
    }
}
