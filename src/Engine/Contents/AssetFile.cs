namespace Engine.Contents;

/// <summary>
/// What an asset is made of. It may be kept: the bytes are read anew when they are asked for later, which takes a
/// moment, while those of all pictures and sounds in use would fill fifty megabytes.
/// </summary>
/// <param name="name">The full name in its source.</param>
/// <param name="path">How the program asks for it, without the file extension.</param>
/// <param name="source">None when the bytes can't be had again.</param>
public sealed class AssetFile(string name, string path, byte[] bytes, IAssetSource? source = null)
{
    private readonly byte[]? own = source == null ? bytes : null;
    private readonly WeakReference<byte[]> last = new(bytes);

    public string Name => name;
    public string Path => path;

    /// <summary>None when the source was closed since.</summary>
    public byte[] Bytes
    {
        get
        {
            if (own != null)
                return own;
            if (!last.TryGetTarget(out byte[]? known))
                last.SetTarget(known = source!.Read(name) ?? []);
            return known;
        }
    }
}
