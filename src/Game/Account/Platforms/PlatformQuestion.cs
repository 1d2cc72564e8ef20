namespace Game.Account.Platforms;

/// <summary>Somebody is asked who the player is.</summary>
internal sealed class PlatformQuestion(LoginType type, Action<bool> callback, bool isQuick)
{
    public LoginType Type { get; } = type;

    /// <summary>Hears whether it worked.</summary>
    public Action<bool> Callback { get; } = callback;

    /// <summary>What the last time gave is tried, without a word to the player.</summary>
    public bool IsQuick { get; } = isQuick;

    /// <summary>When it was asked, on the clock on the wall.</summary>
    public double Time { get; } = App.Current.Now(Clock.Wall);

    /// <summary>Null as long as nobody has answered.</summary>
    public bool? IsSuccess { get; set; }

    /// <summary>The player himself broke off, and needn't be told that it failed.</summary>
    public bool IsCanceled { get; set; }

    /// <summary>Why it failed; 0 for nothing in particular.</summary>
    public int ErrorText { get; set; }
}
