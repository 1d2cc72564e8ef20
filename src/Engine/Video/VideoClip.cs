namespace Engine.Video;

/// <summary>A film that came with the game's content. It stays packed in memory.</summary>
public sealed class VideoClip(string name, byte[] file) : IAsset<VideoClip>
{
    public string Name => name;

    public static VideoClip Read(AssetFile file) => new(file.Name, file.Bytes);

    public Stream Open() => new MemoryStream(file, writable: false);
}
