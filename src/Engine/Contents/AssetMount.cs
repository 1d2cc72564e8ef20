namespace Engine.Contents;

/// <summary>A source in its place among the others: how the paths of the program find its names.</summary>
public sealed class AssetMount
{
    private readonly Dictionary<string, string> names = new(StringComparer.OrdinalIgnoreCase);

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

    internal static string WithoutExtension(string path)
    {
        int dot = path.LastIndexOf('.');
        return dot > path.LastIndexOf('/') ? path[..dot] : path;
    }
}
