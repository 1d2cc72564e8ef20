namespace Engine.Contents;

/// <summary>Everything that came with the game or was downloaded since, by path. Letter case doesn't matter.</summary>
public sealed class Assets : IDisposable
{
    /// <summary>In the packaged folder: a line for each source, and what its names begin with.</summary>
    public const string MOUNTS = "mounts.txt";

    /// <summary>Where the tables of the atlases lie.</summary>
    public const string ATLASES = "atlas/";

    /// <summary>Scenes take turns: the next but one often needs the same again.</summary>
    private const int TRIMS_SURVIVED = 2;

    private readonly List<AssetMount> mounts = [];

    /// <summary>An asset that is missing or broken is remembered too, so that it is told once and not at every use.</summary>
    private readonly Dictionary<(Type, string), Loaded> loaded = [];
    private Dictionary<string, SpriteInfo>? sprites;
    private bool hasPackaged;
    private int trims;

    /// <summary>Asks whoever holds copies, such as textures, to let go of those not used lately.</summary>
    public event Action? Trimming;

    /// <summary>Grows whenever a source comes or goes. What was made of assets before may be out of date then.</summary>
    public int Stamp { get; private set; }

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

    /// <summary>A later source hides the same paths of earlier ones.</summary>
    public AssetMount Mount(IAssetSource source, string root = "")
    {
        MountPackaged();
        var mount = new AssetMount(source, root);
        mounts.Insert(0, mount);
        Forget();
        return mount;
    }

    /// <summary>Puts a source in the place of what is built in.</summary>
    public AssetMount MountBuiltIn(IAssetSource source) => BuiltIn = Mount(source);

    public void Unmount(AssetMount mount)
    {
        if (mounts.Remove(mount))
            Forget();
    }

    /// <summary>Leaves out what came with the game, for a test that brings its own content.</summary>
    public void UseNothingPackaged() => hasPackaged = true;

    public bool Has(string path) => Find(path).Mount != null;

    /// <summary>Null, and a line in the log, when nothing lies there or it can't be read as a T.</summary>
    public T? Load<T>(string path) where T : class
    {
        var key = (typeof(T), path.ToLowerInvariant());
        if (loaded.TryGetValue(key, out Loaded? known))
        {
            known.LastUse = trims;
            return (T?)known.Asset;
        }

        var (mount, name) = Find(path);
        if (mount == null)
        {
            Log.Warn($"There is no asset \"{path}\" ({typeof(T).Name}).");
            loaded[key] = new Loaded(null, trims);
            return null;
        }
        T? asset = Read<T>(mount.Source, name, path);
        // Bare bytes and texts are read to be turned into something else; that is worth keeping, not they.
        if (asset is not (byte[] or string))
            loaded[key] = new Loaded(asset, trims);
        return asset;
    }

    /// <summary>A text that may be missing without a word about it.</summary>
    public string? TextOrNone(string path) => Has(path) ? Load<string>(path) : null;

    /// <summary>Makes an asset of one source's file, by its full name, without keeping it.</summary>
    /// <param name="path">How the program asks for it.</param>
    public T? Read<T>(IAssetSource source, string name, string path) where T : class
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
            T? asset = read(new AssetFile(name, AssetMount.WithoutExtension(path), bytes));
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

    public IReadOnlyCollection<SpriteInfo> Sprites => (sprites ??= ReadSprites()).Values;

    /// <summary>The paths below a folder, each once.</summary>
    public IEnumerable<string> Below(string folder)
    {
        MountPackaged();
        return mounts.SelectMany(mount => mount.Below(folder)).Distinct(StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>Lets go of what nobody has asked for lately and can be read again. Nothing that is in use loses its picture.</summary>
    public void Trim()
    {
        trims++;
        foreach (((Type, string) key, Loaded asset) in loaded)
        {
            if (trims - asset.LastUse > TRIMS_SURVIVED)
                loaded.Remove(key);
        }
        Trimming?.Invoke();
    }

    public void Dispose()
    {
        foreach (AssetMount mount in mounts)
            (mount.Source as IDisposable)?.Dispose();
        mounts.Clear();
    }

    private (AssetMount? Mount, string Name) Find(string path)
    {
        MountPackaged();
        foreach (AssetMount mount in mounts)
        {
            if (mount.Find(path) is { } name)
                return (mount, name);
        }
        return default;
    }

    private void Forget()
    {
        Stamp++;
        loaded.Clear();
        sprites = null;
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
        foreach (AssetMount mount in mounts)
        {
            foreach (string path in mount.Below(ATLASES).Where(path => path.EndsWith(".csv", StringComparison.Ordinal)))
            {
                if (Read<string>(mount.Source, mount.Find(path)!, path) is not { } table)
                    continue;
                foreach (SpriteInfo sprite in SpriteTable.Parse(table, path))
                    all.TryAdd(sprite.Name, sprite);
            }
        }
        return all;
    }

    /// <param name="asset">What was loaded, if it could be.</param>
    /// <param name="trims">How often had been trimmed by then.</param>
    private sealed class Loaded(object? asset, int trims)
    {
        public object? Asset => asset;
        public int LastUse { get; set; } = trims;
    }
}
