namespace Engine.Contents;

/// <summary>
/// A source in its place among the others: how the paths of the program find its names, and what was made of them.
/// </summary>
public sealed class AssetMount
{
    /// <summary>Scenes take turns: the next but one often needs the same again.</summary>
    private const int TRIMS_SURVIVED = 2;

    private readonly Dictionary<string, string> names = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>An asset that is broken is remembered too, so that it is told once and not at every use.</summary>
    private readonly Dictionary<(Type, string), Loaded> loaded = [];

    private Dictionary<string, SpriteInfo[]>? sprites;

    private readonly string root;

    public IAssetSource Source { get; }

    /// <param name="root">What the source's names begin with and the program's paths leave out.</param>
    internal AssetMount(IAssetSource source, string root)
    {
        Source = source;
        this.root = root;
        foreach (string name in source.Names)
        {
            if (name.StartsWith(root, StringComparison.OrdinalIgnoreCase))
                names.TryAdd(name[root.Length..], name);
        }
        // After all full paths, so that none of them is taken by a shortened one.
        foreach (string path in names.Keys.ToArray())
            names.TryAdd(WithoutExtension(path), names[path]);
    }

    /// <summary>The full name behind a path, which may lack its file extension.</summary>
    public string? Find(string path) => names.GetValueOrDefault(path);

    /// <summary>The path behind a full name.</summary>
    public string PathOf(string name) => name.StartsWith(root, StringComparison.OrdinalIgnoreCase) ? name[root.Length..] : name;

    /// <summary>The paths below a folder, with their extensions.</summary>
    public IEnumerable<string> Below(string folder) => names
        .Where(name => name.Value.EndsWith(name.Key, StringComparison.OrdinalIgnoreCase)
            && name.Key.StartsWith(folder, StringComparison.OrdinalIgnoreCase))
        .Select(name => name.Key);

    /// <summary>Null, and a line in the log, when it can't be read as a T. The path has to be one that is found here.</summary>
    internal T? Load<T>(string path) where T : class
    {
        string name = names[path];
        if (loaded.TryGetValue((typeof(T), name), out Loaded? known) && known.TryUse(out object? kept))
            return (T?)kept;
        T? asset = Assets.Read<T>(Source, name, path);
        // Bare bytes and texts are read to be turned into something else; that is worth keeping, not they.
        if (asset is not (byte[] or string))
            loaded[(typeof(T), name)] = new Loaded(asset);
        return asset;
    }

    /// <summary>Lets go of what nobody has asked for lately. What is still in use somewhere stays known all the same.</summary>
    internal void Trim()
    {
        foreach (((Type, string) key, Loaded asset) in loaded)
        {
            if (asset.Rest())
                loaded.Remove(key);
        }
    }

    /// <summary>The sprites of each atlas, by the path of its table.</summary>
    internal Dictionary<string, SpriteInfo[]> ReadSprites()
    {
        if (sprites != null)
            return sprites;
        sprites = new(StringComparer.OrdinalIgnoreCase);
        foreach (string path in Below(Assets.ATLASES).Where(path => path.EndsWith(".csv", StringComparison.Ordinal)))
        {
            if (Load<string>(path) is { } table)
                sprites[path] = [.. SpriteTable.Parse(table, path)];
        }
        return sprites;
    }

    internal static string WithoutExtension(string path)
    {
        int dot = path.LastIndexOf('.');
        return dot > path.LastIndexOf('/') ? path[..dot] : path;
    }

    private sealed class Loaded(object? asset)
    {
        private object? asset = asset;
        private WeakReference? inUse;
        private int trims;

        /// <summary>False when it was let go of and nobody else has it any more.</summary>
        public bool TryUse(out object? found)
        {
            trims = 0;
            found = asset ??= inUse?.Target;
            bool isKnown = found != null || inUse == null;
            inUse = null;
            return isKnown;
        }

        /// <summary>True when it can be forgotten.</summary>
        public bool Rest()
        {
            if (inUse != null)
                return !inUse.IsAlive;
            if (++trims <= TRIMS_SURVIVED)
                return false;
            inUse = new WeakReference(asset);
            asset = null;
            return !inUse.IsAlive;
        }
    }
}
