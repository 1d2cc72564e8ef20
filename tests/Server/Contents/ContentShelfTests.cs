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
}
