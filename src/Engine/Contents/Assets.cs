namespace Engine.Contents;

/// <summary>
/// Everything that came with the game or was downloaded since, by path: the one way to it, and the one place where it
/// is kept. Letter case doesn't matter.
/// </summary>
public sealed class Assets : IDisposable
{
    /// <summary>In the packaged folder: a line for each source, and what its names begin with.</summary>
    public const string MOUNTS = "mounts.txt";

    /// <summary>Where the tables of the atlases lie.</summary>
    public const string ATLASES = "atlas/";

    private readonly List<AssetMount> mounts = [];

    /// <summary>Told once, and not at every use.</summary>
    private readonly HashSet<(Type, string)> missing = [];
    private Dictionary<string, SpriteInfo>? sprites;
    private bool hasPackaged;

    /// <summary>Asks whoever holds copies, such as textures, to let go of those not used lately.</summary>
    public event Action? Trimming;

    /// <summary>Tells that a source came or went: what was made of the same paths may be out of date.</summary>
    public event Action<AssetMount>? Changed;

    /// <summary>What came with the game; to be changed before the first asset is asked for.</summary>
    public string Folder { get; set; } = ContentFolder.Find();

    /// <summary>Why what came with the game can't be used, if it can't: the program has to be installed anew then.</summary>
    public string? Fault
    {
        get
        {
            MountPackaged();
            return field;
        }
        private set;
    }

    /// <summary>What is there before anything else: it answers for the packaged resources.</summary>
    public AssetMount? BuiltIn
    {
        get
        {
            MountPackaged();
            return field;
        }
        private set;
    }

    /// <summary>A later source hides the same paths of earlier ones. All else stays as it is.</summary>
    public AssetMount Mount(IAssetSource source, string root = "")
    {
        MountPackaged();
        mounts.RemoveAll(known => known.Source == source);
        var mount = new AssetMount(source, root);
        mounts.Insert(0, mount);
        Follow(mount);
        return mount;
    }

    public bool IsMounted(IAssetSource source) => mounts.Exists(mount => mount.Source == source);

    /// <summary>Puts a source in the place of what is built in.</summary>
    public AssetMount MountBuiltIn(IAssetSource source) => BuiltIn = Mount(source);

    public void Unmount(AssetMount mount)
    {
        if (mounts.Remove(mount))
            Follow(mount);
    }

    /// <summary>Leaves out what came with the game, for a test that brings its own content.</summary>
    public void UseNothingPackaged() => hasPackaged = true;

    public bool Has(string path) => Find(path) != null;

    /// <summary>The bundle of a packaged file, which is open already when it came with the game.</summary>
    public AssetBundle? OpenPackaged(string file)
    {
        MountPackaged();
        string path = Path.Combine(Folder, file);
        return mounts.Select(mount => mount.Source).OfType<AssetBundle>().FirstOrDefault(bundle => bundle.File == path)
            ?? AssetBundle.Open(path);
    }

    /// <summary>Null, and a line in the log, when nothing lies there or it can't be read as a T.</summary>
    public T? Load<T>(string path) where T : class
    {
        if (Find(path) is { } mount)
            return mount.Load<T>(path);
        if (missing.Add((typeof(T), path.ToLowerInvariant())))
            Log.Warn($"There is no asset \"{path}\" ({typeof(T).Name}).");
        return null;
    }

    /// <summary>What the game itself came with, though a bundle may have another of that path; null when it lacks one.</summary>
    public T? LoadBuiltIn<T>(string path) where T : class => BuiltIn?.Find(path) != null ? BuiltIn.Load<T>(path) : null;

    /// <summary>A text that may be missing without a word about it.</summary>
    public string? TextOrNone(string path) => Has(path) ? Load<string>(path) : null;

    /// <summary>Makes an asset of one source's file, by its full name, without keeping it.</summary>
    /// <param name="path">How the program asks for it.</param>
    public static T? Read<T>(IAssetSource source, string name, string path) where T : class
    {
        try
        {
            if (source.Read(name) is not { } bytes)
                return null;
            if (AssetReader<T>.Read is not { } read)
            {
                Log.Error($"\"{name}\" can't be had as {typeof(T).Name}: that type is no asset.");
                return null;
            }
            T? asset = read(new AssetFile(name, AssetMount.WithoutExtension(path), bytes, source));
            if (asset == null)
                Log.Error($"\"{name}\" is no {typeof(T).Name}.");
            return asset;
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            Log.Error($"\"{name}\" can't be read as {typeof(T).Name}: {error.Message}");
            return null;
        }
    }

    /// <summary>Null for an unknown name; widgets draw nothing then.</summary>
    public SpriteInfo? Sprite(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return null;
        return (sprites ??= ReadSprites()).GetValueOrDefault(name);
    }

    /// <summary>The paths below a folder, each once.</summary>
    public IEnumerable<string> Below(string folder)
    {
        MountPackaged();
        return mounts.SelectMany(mount => mount.Below(folder)).Distinct(StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>Lets go of what nobody has asked for lately and can be read again. Nothing that is in use loses its picture.</summary>
    public void Trim()
    {
        foreach (AssetMount mount in mounts)
            mount.Trim();
        Trimming?.Invoke();
    }

    public void Dispose()
    {
        foreach (AssetMount mount in mounts)
            (mount.Source as IDisposable)?.Dispose();
        mounts.Clear();
    }

    private AssetMount? Find(string path)
    {
        MountPackaged();
        foreach (AssetMount mount in mounts)
        {
            if (mount.Find(path) != null)
                return mount;
        }
        return null;
    }

    private void Follow(AssetMount changed)
    {
        missing.Clear();
        sprites = null;
        Changed?.Invoke(changed);
    }

    // On first use: an app that never asks for content, as most tests, opens no file.
    private void MountPackaged()
    {
        if (hasPackaged)
            return;
        hasPackaged = true;

        string list = Path.Combine(Folder, MOUNTS);
        if (!File.Exists(list))
        {
            Fault = $"There is no content in {Folder}.";
            Log.Error(Fault);
            return;
        }
        foreach (string line in File.ReadLines(list))
        {
            string[] parts = line.Split('\t');
            if (AssetBundle.Open(Path.Combine(Folder, parts[0])) is not { } bundle)
            {
                Fault = $"{Path.Combine(Folder, parts[0])} is missing or damaged.";
                continue;
            }
            var mount = new AssetMount(bundle, parts.ElementAtOrDefault(1) ?? "");
            mounts.Add(mount);
            BuiltIn ??= mount;
        }
        // The same path may lie in another source too, which then hides it.
        if (BuiltIn != null && mounts.Remove(BuiltIn))
            mounts.Add(BuiltIn);
    }

    private Dictionary<string, SpriteInfo> ReadSprites()
    {
        MountPackaged();
        var all = new Dictionary<string, SpriteInfo>(StringComparer.OrdinalIgnoreCase);
        HashSet<string> tables = new(StringComparer.OrdinalIgnoreCase);
        foreach (AssetMount mount in mounts)
        {
            foreach ((string table, SpriteInfo[] listed) in mount.ReadSprites())
            {
                // A newer atlas has other pictures at the places that an older table tells.
                if (!tables.Add(table))
                    continue;
                foreach (SpriteInfo sprite in listed)
                    all.TryAdd(sprite.Name, sprite);
            }
        }
        return all;
    }
}
