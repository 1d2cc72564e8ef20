/*
 * Serves files from disk as assets. The names are gathered once in the constructor, while the
 * bytes are read from disk at each call.
 */
namespace Engine.Contents;

/// <summary>All files below a folder; their names are paths with "/".</summary>
public sealed class AssetFolder : IAssetSource
{
    private readonly Dictionary<string, string> files = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<string> names = [];

    public IReadOnlyList<string> Names => names;

    public AssetFolder(string folder)
    {
        // A missing folder makes an empty source, not an error.
        if (!Directory.Exists(folder))
            return;
        var found = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories);
        // Sorted, so that the order of Names doesn't depend on the file system.
        foreach (string file in found.Order(StringComparer.Ordinal))
        {
            string name = Path.GetRelativePath(folder, file).Replace('\\', '/');
            if (files.TryAdd(name, file))
                names.Add(name);
        }
    }

    public byte[]? Read(string name) => files.TryGetValue(name, out string? file) ? File.ReadAllBytes(file) : null;
}
