namespace Game.Account;

// What this machine remembers of the last login. Tokens open an account, so they are stored encrypted.
public sealed partial class AuthenticationManager
{
    public LoginType LatestLoginType
    {
        get => (LoginType)LocalPrefs.GetIntFromKey(LocalPrefs.PREFS_STRING_LATEST_LOGIN_TYPE, (int)LoginType.None);
        set => LocalPrefs.SetIntFromKey(LocalPrefs.PREFS_STRING_LATEST_LOGIN_TYPE, (int)value);
    }

    public string LatestLoginID
    {
        get => LocalPrefs.GetStringFromKey(LocalPrefs.PREFS_STRING_LATEST_LOGIN_ID);
        set => LocalPrefs.SetStringFromKey(LocalPrefs.PREFS_STRING_LATEST_LOGIN_ID, value);
    }

    /// <summary>The PIN that a tester needn't type again.</summary>
    public string LatestTesterID => LocalPrefs.GetStringFromKey(LocalPrefs.PREFS_STRING_LATEST_LOGIN_ID_GT);

    /// <summary>The player logged out by choice: the next start asks him who he is.</summary>
    public bool IsSelfLogout
    {
        get => LocalPrefs.GetBoolFromKey(LocalPrefs.PREFS_BOOL_LATEST_LOGOUT);
        set => LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_BOOL_LATEST_LOGOUT, value);
    }

    private bool HasLatestLogin => LatestLoginType != LoginType.None && LatestLoginID != "";

    public void SetLatestLoginInfo(LoginType loginType, string uid)
    {
        LatestLoginType = loginType;
        LatestLoginID = uid;
    }

    /// <summary>What a platform gave at its last sign-in; empty for one that gives nothing.</summary>
    public static string GetPlatformToken(LoginType loginType) =>
        GetPlatformTokenKey(loginType) is { Length: > 0 } key ? CryptoLocalPrefs.GetString(key, "") ?? "" : "";

    public static void SetPlatformToken(LoginType loginType, string token)
    {
        if (GetPlatformTokenKey(loginType) is { Length: > 0 } key)
            CryptoLocalPrefs.SetString(key, token);
    }

    public static string GetPlatformTokenKey(LoginType loginType) => loginType switch
    {
        LoginType.DeviceID => LocalPrefs.PREFS_STRING_LATEST_PLATFORM_TOKEN_DEVICE,
        LoginType.Facebook => LocalPrefs.PREFS_STRING_LATEST_PLATFORM_TOKEN_FACEBOOK,
        LoginType.GooglePlay => LocalPrefs.PREFS_STRING_LATEST_PLATFORM_TOKEN_GOOGLE,
        LoginType.AppleLogin => LocalPrefs.PREFS_STRING_LATEST_PLATFORM_TOKEN_APPLE,
        _ => "",
    };
}
