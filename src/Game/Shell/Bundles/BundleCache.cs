namespace Game.Shell.Bundles;

/// <summary>Downloaded bundles of one content version. Each lies under its name and content hash.</summary>
public sealed class BundleCache(string folder)
{
    public bool Holds(string name, string hash) => File.Exists(PathOf(name, hash));

    /// <summary>Whether all of it is there.</summary>
    public bool Holds(BundleHash bundle) => bundle.IsWhole(PathOf(bundle.name, bundle.hashCode));

    public AssetBundle? Open(string name, string hash)
    {
        if (!Holds(name, hash))
            return null;
        AssetBundle? kept = AssetBundle.Open(PathOf(name, hash), name);
        // While a spoiled file lies there, the game counts on it, and can't begin where no server has a new one.
        if (kept == null)
            SafeFile.Discard(PathOf(name, hash));
        return kept;
    }

    /// <summary>Keeps a download under its name; older contents of that name go.</summary>
    public void Store(string name, string hash, byte[] data)
    {
        Forget(name);
        SafeFile.Write(PathOf(name, hash), data);
    }

    /// <summary>Moves a bundle here from the folder of another version; false when it has to stay there.</summary>
    public bool TakeFrom(BundleCache other, string name, string hash)
    {
        if (other == this)
            return true;
        try
        {
            Forget(name);
            Directory.CreateDirectory(Path.Combine(folder, name));
            File.Move(other.PathOf(name, hash), PathOf(name, hash));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The bundle {name} can't be moved: {error.Message}");
            return false;
        }
    }

    private void Forget(string name)
    {
        string own = Path.Combine(folder, name);
        if (Directory.Exists(own))
            Directory.Delete(own, recursive: true);
    }

    private string PathOf(string name, string hash) => Path.Combine(folder, name, hash);
}
