namespace Content.Checks;

/// <summary>The finished assets before they are packed.</summary>
internal sealed class ItemSource(IEnumerable<ContentItem> items) : IAssetSource
{
    private readonly Dictionary<string, ContentItem> byName =
        items.DistinctBy(item => item.Name, StringComparer.OrdinalIgnoreCase)
            .ToDictionary(item => item.Name, StringComparer.OrdinalIgnoreCase);

    public IReadOnlyList<string> Names => [.. byName.Keys];

    public byte[]? Read(string name) => byName.GetValueOrDefault(name)?.Bytes;
}
