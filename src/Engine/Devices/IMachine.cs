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

    /// <summary>Removes those that are still shown, where the desktop can.</summary>
    void DismissNotices();

    /// <summary>Has notices come at their time, though the game has ended by then. False when there is nobody who would.</summary>
    /// <param name="name">Tells them from those of others.</param>
    Task<bool> PlanNotices(string name, IReadOnlyCollection<Notice> planned);

    /// <summary>Takes back what was planned under that name, in this run or an earlier one.</summary>
    void CancelNotices(string name);
}

/// <summary>Touches nothing outside the program and remembers what was asked of it.</summary>
public sealed class QuietMachine : IMachine
{
    public (string Language, string Country) Locale { get; set; } = ("en", "US");
    public string Clipboard { get; set; } = "";
    public List<Uri> Opened { get; } = [];
    public List<string> Notices { get; } = [];
    public Dictionary<string, Notice[]> Planned { get; } = [];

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

    public void DismissNotices() => Notices.Clear();

    public Task<bool> PlanNotices(string name, IReadOnlyCollection<Notice> planned)
    {
        Planned[name] = [.. planned];
        return Task.FromResult(true);
    }

    public void CancelNotices(string name) => Planned.Remove(name);
}
