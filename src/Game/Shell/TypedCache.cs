using System.Diagnostics.CodeAnalysis;

namespace Game.Shell;

/// <summary>Loaded assets by their type and path, in any letter case.</summary>
internal sealed class TypedCache
{
    private readonly Dictionary<Type, Dictionary<string, object>> types = [];

    /// <summary>Whether the path is known for the type.</summary>
    public bool TryGet<T>(string path, [NotNullWhen(true)] out T? asset) where T : class
    {
        asset = types.TryGetValue(typeof(T), out var known) && known.TryGetValue(path, out object? found) ? (T)found : null;
        return asset != null;
    }

    public void Add<T>(string path, T asset) where T : class
    {
        if (!types.TryGetValue(typeof(T), out var known))
            types[typeof(T)] = known = new Dictionary<string, object>(StringComparer.OrdinalIgnoreCase);
        known[path] = asset;
    }

    public void Clear() => types.Clear();
}
