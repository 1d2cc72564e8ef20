using System.Text;

namespace Game.Core.Prefs;

/// <summary>Stored values that can't be read or changed by looking at the file: who is logged in.</summary>
public static class CryptoLocalPrefs
{
    /// <summary>The player's number, as the last login gave it.</summary>
    public const string USER_KEY = "USER_KEY";

    /// <summary>The player's id, as the last login gave it.</summary>
    public const string PID = "PID";

    private const int KEY_LENGTH = 16;
    private static readonly string PASSWORD = BuildSettings.Get("PrefsPassword");
    private static readonly string KEY = PASSWORD[..KEY_LENGTH];

    public static string AESEncrypt128(string? plain) => AesText.Encrypt(plain ?? "", KeyBytes, KeyBytes);

    /// <summary>Null when the text was not encrypted here.</summary>
    public static string? AESDecrypt128(string encrypted) => AesText.Decrypt(encrypted, KeyBytes, KeyBytes);

    /// <summary>The default when nothing is stored, null when what is stored can't be decrypted.</summary>
    public static string? GetString(string key, string? defaultValue)
    {
        string? stored = App.Current.Preferences.Text(key);
        return stored.IsNullOrEmpty() ? defaultValue : AESDecrypt128(stored);
    }

    /// <summary>Saving at once also writes what was set before without it.</summary>
    public static void SetString(string key, string? value, bool save = true)
    {
        App.Current.Preferences.Set(key, AESEncrypt128(value));
        if (save)
            App.Current.Preferences.Save();
    }

    public static void SetLong(string key, long value, bool save = true) => SetString(key, value.ToString(), save);

    public static long GetLong(string key, long defaultValue)
    {
        if (GetString(key, null) is not { } text)
            return defaultValue;
        return long.TryParse(text, out long value) ? value : 0;
    }

    public static void DeleteKey(string key) => App.Current.Preferences.Delete(key);

    private static byte[] KeyBytes => Encoding.UTF8.GetBytes(KEY);
}
