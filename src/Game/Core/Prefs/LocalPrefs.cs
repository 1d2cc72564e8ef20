namespace Game.Core.Prefs;

/// <summary>Settings and small flags of this machine. The first reader of a key stores its default.</summary>
public static partial class LocalPrefs
{
    private static Preferences Store => App.Current.Preferences;

    public static void InitPrefs(string userId) { }

    public static void DeleteKey(string key) => Store.Delete(key);
    public static bool HasKey(string key) => Store.Has(key);
    public static string GetKey(string key, params object?[] args) => Text.Format(key, args);

    public static int GetIntFromKey(string key, int defaultValue)
    {
        if (!HasKey(key))
            Store.Set(key, defaultValue);
        return Store.Int(key) ?? defaultValue;
    }

    public static void SetIntFromKey(string key, int value) => Store.Set(key, value);

    /// <summary>Unlike the others, stores no default. A text that is no number becomes empty and counts as 0.</summary>
    public static long GetLongFromKey(string key, long defaultValue)
    {
        if (!HasKey(key))
            return defaultValue;
        if (long.TryParse(Store.Text(key), out long value))
            return value;
        Store.Set(key, "");
        return 0;
    }

    // The store has no whole numbers of that size.
    public static void SetLongFromKey(string key, long value) => Store.Set(key, value.ToString());

    public static float GetFloatFromKey(string key, float defaultValue = 0)
    {
        if (!HasKey(key))
            Store.Set(key, defaultValue);
        return Store.Float(key) ?? defaultValue;
    }

    public static void SetFloatFromKey(string key, float value) => Store.Set(key, value);

    public static string GetStringFromKey(string key)
    {
        if (!HasKey(key))
            Store.Set(key, "");
        return Store.Text(key) ?? "";
    }

    public static void SetStringFromKey(string key, string value) => Store.Set(key, value);
    public static bool GetBoolFromKey(string key, bool defaultValue = false) => GetIntFromKey(key, defaultValue ? 1 : 0) == 1;
    public static void SetBoolFromKey(string key, bool value) => Store.Set(key, value ? 1 : 0);
}
