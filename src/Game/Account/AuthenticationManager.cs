namespace Game.Account;

/// <summary>Finds out who the player is, and signs him in to the server.</summary>
public sealed partial class AuthenticationManager : MonoSingleton<AuthenticationManager>
{
    /// <summary>The id under which the last platform knows the player, and what proves it.</summary>
    public string UserID { get; private set; } = "";
    public string IDToken { get; private set; } = "";

    /// <summary>A session is being renewed while the player plays.</summary>
    public bool isDoingLoginOnGaming { get; set; }

    /// <summary>What the player wants to be notified of still has to be told to the server. Each login tries it, until one succeeds.</summary>
    public bool IsNeedPushSave
    {
        get => LocalPrefs.GetBoolFromKey(LocalPrefs.PREFS_NEED_PUSH_SAVE);
        set => LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_NEED_PUSH_SAVE, value);
    }

    /// <summary>A new account is being made. It is finished when the server knows what its player agreed to.</summary>
    public bool mIsMakingAccount => IsNeedPushSave;

    public void Initialize() { }
}
