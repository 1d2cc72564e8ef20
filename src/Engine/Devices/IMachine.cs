namespace Engine.Devices;

/// <summary>What only the machine under the game can do. Tests and headless runs bring a quiet one.</summary>
public interface IMachine
{
    /// <summary>The player's preferred language and country as "ko" and "KR"; empty when the machine names none.</summary>
    (string Language, string Country) Locale { get; }
    string Clipboard { get; set; }
    bool OpenLink(Uri link);

    /// <summary>Shows a notice of the desktop. False when there is nobody who would.</summary>
    Task<bool> Notify(string title, string text);
}

/// <summary>Touches nothing outside the program and remembers what was asked of it.</summary>
public sealed class QuietMachine : IMachine
{
    public (string Language, string Country) Locale { get; set; } = ("en", "US");
    public string Clipboard { get; set; } = "";
    public List<Uri> Opened { get; } = [];
    public List<string> Notices { get; } = [];

    public bool OpenLink(Uri link)
    {
        Opened.Add(link);
        return true;
    }

    public Task<bool> Notify(string title, string text)
    {
        Notices.Add(text);
        return Task.FromResult(true);
    }
}
