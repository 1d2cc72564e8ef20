namespace Engine.Contents;

/// <summary>A place that assets come from: a folder, a bundle, or a few texts in a test.</summary>
public interface IAssetSource
{
    /// <summary>Full names, in the source's own order.</summary>
    IReadOnlyList<string> Names { get; }

    /// <summary>The bytes of an asset, or null when the source lacks it. Letter case doesn't matter. Any thread may ask.</summary>
    byte[]? Read(string name);
}
