using System.Text;

namespace Game.Tests.Puzzle;

/// <summary>A few assets written in the test itself.</summary>
public sealed class TextAssets(Dictionary<string, string> texts) : IAssetSource
{
    public IReadOnlyList<string> Names => [.. texts.Keys];
    public byte[]? Read(string name) => texts.TryGetValue(name, out string? text) ? Encoding.UTF8.GetBytes(text) : null;
}
