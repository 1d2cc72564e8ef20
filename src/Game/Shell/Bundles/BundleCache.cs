namespace Game.Shell.Bundles;

/// <summary>Downloaded bundles of one content version. Each lies under its name and content hash.</summary>
public sealed class BundleCache(string folder)
{
    public bool Holds(string name, string hash) => File.Exists(PathOf(name, hash));

    /// <summary>Whether all of it is there.</summary>
    public bool Holds(BundleHash bundle) => bundle.IsWhole(PathOf(bundle.name, bundle.hashCode));

    public AssetBundle? Open(string name, string hash) =>
        Holds(name, hash) ? AssetBundle.Open(PathOf(name, hash), name) : null;

    /// <summary>Keeps a download under its name; older contents of that name go.</summary>
    public void Store(string name, string hash, byte[] data)
    {
        string own = Path.Combine(folder, name);
        if (Directory.Exists(own))
            Directory.Delete(own, recursive: true);
        SafeFile.Write(PathOf(name, hash), data);
    }

    private string PathOf(string name, string hash) => Path.Combine(folder, name, hash);
}
