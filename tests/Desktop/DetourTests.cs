/*
 * Checks which server addresses are accepted, and where calls go once a server has answered from
 * another address. The second test puts a Proxy in place of the network: the Detour sends its
 * calls through it, and the Proxy notes the address of each and claims to have answered from a
 * fixed one.
 */
using Desktop;
using Game.Tools;

namespace Tests.Desktop;

public sealed class DetourTests
{
    [Theory]
    [InlineData("http://name:7450", true)]
    [InlineData("https://family.example/", true)]
    [InlineData("https://family.example/town", false)]
    [InlineData("name:7450", false)]
    [InlineData("192.168.1.5", false)]
    public void OnlyAddressesThatLeadToATownAreTaken(string server, bool isTaken) =>
        Assert.Equal(isTaken, Record.Exception(() => Detour.CheckAddress(server)) is not UsageException);

    /// <summary>A network that wants a login first leads elsewhere, too.</summary>
    [Theory]
    [InlineData("https://name/", "https://name/")]
    [InlineData("https://login.example/", "http://name/")]
    public async Task WhoeverIsLedToHttpsGoesOnThere(string answering, string next)
    {
        Proxy proxy = new(answering);
        Detour detour = new("http://name", proxy);
        HttpCall question = new(new Uri(GameConfiguration.HOME), Body: null, new Dictionary<string, string>());
        // The order matters: the first answer decides where the second call goes. An answer from
        // https on the same host is followed, one from another host isn't. The second call has a
        // body, so the new address has to hold for that kind, too.
        foreach (HttpCall call in (HttpCall[])[question, question with { Body = [] }])
            await detour.Send(call, new Progress<float>(), default);
        Assert.Equal(["http://name/", next], proxy.Asked);
    }

    private sealed class Proxy(string answering) : IHttpTransport
    {
        public List<string> Asked { get; } = [];

        public Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
        {
            Asked.Add(call.Address.AbsoluteUri);
            // The third value is the address that the answer came from, as if a redirect had been
            // followed; that is all the Detour can learn from here.
            return Task.FromResult(new HttpReply(200, [], new Uri(answering)));
        }
    }
}
