namespace Engine.Devices;

/// <summary>What the game may ask of the machine that it runs on. Settings go before what the machine says.</summary>
public sealed class Device
{
    private string? language;
    private string? country;
    private TimeZoneInfo? zone;

    public IMachine Machine { get; set; } = App.Current.IsHeadless ? new QuietMachine() : new DesktopMachine();

    /// <summary>Two small letters, as "ko"; "en" when nobody says.</summary>
    public string Language
    {
        get => language ?? (Machine.Locale.Language is { Length: > 0 } known ? known : "en");
        set => language = value;
    }

    /// <summary>Two capital letters, as "KR"; empty when nobody says.</summary>
    public string Country
    {
        get => country ?? Machine.Locale.Country;
        set => country = value;
    }

    /// <summary>The machine's own clock, which the player may have set wrong.</summary>
    public TimeProvider Time { get; set; } = TimeProvider.System;

    public TimeZoneInfo Zone
    {
        get => zone ?? Time.LocalTimeZone;
        set => zone = value;
    }

    public string Clipboard
    {
        get => Machine.Clipboard;
        set => Machine.Clipboard = value;
    }

    /// <summary>Bytes that can still be written on the drive of a folder, which need not be there yet.</summary>
    public static long FreeSpace(string folder)
    {
        string place = Path.GetFullPath(folder);
        while (!Directory.Exists(place) && Path.GetDirectoryName(place) is { } above)
            place = above;
        return new DriveInfo(place).AvailableFreeSpace;
    }

    /// <summary>Shows a page in the browser. Any address but http and https is refused, since it may start a program.</summary>
    public bool OpenLink(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var link) && link.Scheme is "http" or "https")
            return Machine.OpenLink(link);
        Log.Warn($"'{address}' is no web page and stays closed");
        return false;
    }

    /// <summary>Tells the player something while he looks at other windows. Where the desktop can't, the log has it.</summary>
    public async void Notify(string title, string text)
    {
        App app = App.Current;
        if (!await Machine.Notify(title, text).ConfigureAwait(false))
            app.Post(() => Log.Info($"Notice: {title}: {text}"));
    }
}
