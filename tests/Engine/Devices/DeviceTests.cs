/*
 * Tests a device with a QuietMachine in place of the real one, so that an opened link is only
 * noted in its list. They cover which addresses open, the room for a folder that doesn't exist
 * yet, and settings against the machine's locale.
 */
namespace Tests.Engine.Devices;

public sealed class DeviceTests : AppTest
{
    [Theory]
    [InlineData("https://example.org/help?a=1", true)]
    [InlineData("file:///usr/bin/env", false)]
    [InlineData("mailto:a@example.org", false)]
    [InlineData("example.org", false)]
    public void OpensWebPagesOnly(string address, bool opens)
    {
        var machine = new QuietMachine();
        app.Device.Machine = machine;

        Assert.Equal(opens, app.Device.OpenLink(address));
        Assert.Equal(opens ? 1 : 0, machine.Opened.Count);
    }

    [Fact]
    public void AFolderToBeMadeHasRoomToo() =>
        Assert.True(Device.FreeSpace(Path.Combine(AppContext.BaseDirectory, "not", "yet")) > 0);

    [Fact]
    public void SettingsGoBeforeWhatTheMachineSays()
    {
        app.Device.Machine = new QuietMachine { Locale = ("", "") };
        // With both halves of the locale empty, the language falls back to "en" and the country
        // stays empty.
        Assert.Equal(("en", ""), (app.Device.Language, app.Device.Country));

        app.Device.Language = "ko";

        Assert.Equal("ko", app.Device.Language);
    }
}
