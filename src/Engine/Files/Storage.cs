using System.Security.Cryptography;
using System.Text;

namespace Engine.Files;

/// <summary>
/// The app's folders. Until a player's folders are named, what is written goes to a temporary
/// place that ends with the app: tests and simulations leave nothing behind.
/// </summary>
public sealed class Storage : IDisposable
{
    private string? persistent, cache, pictures, temporary;

    /// <summary>What came with the game. It is only read.</summary>
    public string Packaged { get; set; } = ContentFolder.Find();

    /// <summary>What must outlive everything: settings and saved games.</summary>
    public string Persistent
    {
        get => persistent ??= MakeTemporary("persistent");
        set => persistent = value;
    }

    /// <summary>What can be fetched or made again.</summary>
    public string Cache
    {
        get => cache ??= MakeTemporary("cache");
        set => cache = value;
    }

    /// <summary>Where the player looks for his pictures.</summary>
    public string Pictures
    {
        get => pictures ??= MakeTemporary("pictures");
        set => pictures = value;
    }

    /// <summary>Whether what is written will be found again by the next start.</summary>
    public bool IsLasting => persistent != null && temporary == null;

    /// <summary>A short name for the folder of what must outlive everything. No other has the same.</summary>
    public string Sign => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Persistent)))[..16];

    /// <summary>Uses the places that the system gives to a program of this name.</summary>
    public void UsePlayerFolders(string name)
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string data = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        Persistent = Path.Combine(data, name);
        Cache = OperatingSystem.IsLinux()
            ? Path.Combine(Environment.GetEnvironmentVariable("XDG_CACHE_HOME") ?? Path.Combine(home, ".cache"), name)
            : Path.Combine(data, name, "cache");
        Pictures = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify);
    }

    public void Dispose()
    {
        if (temporary != null)
            Directory.Delete(temporary, recursive: true);
        temporary = persistent = cache = pictures = null;
    }

    private string MakeTemporary(string name)
    {
        temporary ??= Directory.CreateTempSubdirectory("app-").FullName;
        return Directory.CreateDirectory(Path.Combine(temporary, name)).FullName;
    }
}
