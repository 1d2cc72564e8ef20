namespace Game.Core.Devices;

/// <summary>What the game asks of the machine: who it is, how much room it has, and to hand on a text.</summary>
public sealed class SystemManager : Singleton<SystemManager>
{
    private const string PREFS_DEVICE_ID = "PREFS_DEVICE_ID";
    private const int MEGABYTE = 1024 * 1024;

    private string mDeviceID = "";
    private string mAdvertisingID = "";

    /// <summary>A random name of this installation, made once and kept. It is the key to the player's account.</summary>
    public static string DeviceID { get => Instance.mDeviceID; set => Instance.mDeviceID = value; }

    /// <summary>Stays empty: the machines that the game runs on have no such id.</summary>
    public static string AdvertisingID { get => Instance.mAdvertisingID; set => Instance.mAdvertisingID = value; }

    /// <summary>It has a file of its own, so that lost settings take no account with them.</summary>
    public static string DeviceFileIn(Storage storage) => Path.Combine(storage.Persistent, "device");

    public void Initialize()
    {
        string file = DeviceFileIn(App.Current.Storage);
        mDeviceID = File.Exists(file) ? File.ReadAllText(file) : LocalPrefs.GetStringFromKey(PREFS_DEVICE_ID);
        if (mDeviceID == "")
            mDeviceID = Guid.NewGuid().ToString("N");
        if (App.Current.Storage.IsLasting && !File.Exists(file))
            SafeFile.Write(file, mDeviceID);
    }

    /// <summary>Megabytes left on the drive of the saved games.</summary>
    public long GetFreeSpace() => Device.FreeSpace(App.Current.Storage.Persistent) / MEGABYTE;

    public int GetSystemMemory() => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / MEGABYTE);

    /// <summary>0: the drawing layer doesn't tell.</summary>
    public int GetGraphicsMemory() => 0;

    /// <summary>By what means the window is drawn; empty without one.</summary>
    public string GetGraphicsDevice() => App.Current.Screen.Device;

    public long GetTotalReservedMemory() => GC.GetGCMemoryInfo().TotalCommittedBytes / MEGABYTE;

    public long GetFreeReservedMemory() =>
        Math.Max(0, GC.GetGCMemoryInfo().TotalCommittedBytes - GC.GetTotalMemory(forceFullCollection: false)) / MEGABYTE;

    public void ShareText(string title, string message) => OpenFacebookFeedShare(message);

    /// <summary>Puts the text where the player can paste it into any message.</summary>
    public void OpenFacebookFeedShare(string url) => App.Current.Device.Clipboard = url;

    // Other programs are none of the game's business on a desktop.
    public bool IsAppInstalled(string bundleID) => false;
    public bool IsFacebookInstalled() => false;
    public bool IsLegacyBrowser() => false;
    public string GetBrowserPackageName() => "";
}
