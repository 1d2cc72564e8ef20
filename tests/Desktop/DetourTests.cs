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
}
