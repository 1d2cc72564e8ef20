using System.Text;

namespace Engine.Contents;

/// <summary>Assets written down on the spot: tests and tools bring their own content with it.</summary>
public sealed class AssetTexts : IAssetSource
{
    private readonly Dictionary<string, byte[]> files = new(StringComparer.OrdinalIgnoreCase);

    public IReadOnlyList<string> Names => [.. files.Keys];

    public string this[string name]
    {
        set => files[name] = Encoding.UTF8.GetBytes(value);
    }

    public byte[]? Read(string name) => files.GetValueOrDefault(name);
}
