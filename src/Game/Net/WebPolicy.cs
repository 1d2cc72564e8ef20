namespace Game.Net;

/// <summary>Requests that the way to the server treats in another way than most.</summary>
internal static class WebPolicy
{
    /// <summary>They bring the game back to the server, or mustn't wait for that. Their failure is told elsewhere.</summary>
    private static readonly HashSet<string> mDontAutoLogin =
    [
        "time", "api/account/login", "api/account/logout", "api/account/find", "api/user/push/agree", "api/stage/local",
        "api/user/lobby", "api/user/detail", "api/user/attend", "api/user/tutorial", "api/resource/download", "api/quest/daily",
    ];

    /// <summary>Whoever sends them has an answer of his own when the server is silent.</summary>
    private static readonly HashSet<string> mDontShowNetworkErrorPopup =
    [
        "api/account/all", "api/stage/start", "api/stage/restart", "api/stage/end", "api/user/buddy", "api/friend/all",
        "api/stage/freecontinue",
    ];

    private static readonly HashSet<string> mDontCheckSessinExpire = ["api/account/logout", "api/resource/download"];

    /// <summary>They may follow each other at once, and a second one does no harm.</summary>
    private static readonly HashSet<string> Repeatable =
    [
        "api/account/login", "api/account/find", "api/account/device", "api/user/recover", "api/resource/download",
        "api/user/detail", "api/user/lobby", "api/user/tutorial",
    ];

    /// <summary>The player misses nothing by them: their answers only tell what he sees the next time as well.</summary>
    private static readonly HashSet<string> Questions =
        ["api/account/all", "api/friend/all", "api/friend/info/popup", "api/friend/recommend", "api/mail/all"];

    /// <summary>What a login is made of.</summary>
    private static readonly HashSet<string> SignIn = ["api/account/device", "api/user/recover"];

    public static bool GoesWithoutLogin(string url) => mDontAutoLogin.Contains(url) || SignIn.Contains(url);
    public static bool IsSilentWithoutAnswer(string url) => mDontShowNetworkErrorPopup.Contains(url);
    public static bool CanExpire(string url) => !mDontCheckSessinExpire.Contains(url);

    /// <summary>Whether the player hears of a refusal here. Else whoever asked tells him.</summary>
    public static bool ShowsError(string url, int code) => url switch
    {
        "api/stage/start" => WebManager.EndsSession(code),
        // Nobody waits for its answer.
        "api/resource/download" => false,
        _ => true,
    };

    public static bool CanRepeat(string url) => Repeatable.Contains(url);
    public static bool CanBeMissed(string url) => CanRepeat(url) || Questions.Contains(url);
}
