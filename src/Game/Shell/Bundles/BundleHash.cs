using System.Security.Cryptography;

namespace Game.Shell.Bundles;

/// <summary>One file of a manifest. Tables and manifests share it: a mark made in one shows in the other.</summary>
public sealed class BundleHash
{
    public string name = "";

    /// <summary>32 hexadecimal digits; also the key of the file in the download cache.</summary>
    public string hashCode = "";

    /// <summary>The revision; only videos are compared by it.</summary>
    public uint version;

    /// <summary>Bytes.</summary>
    public ulong size;

    public AssetCacheType cache;

    /// <summary>Whether the file is on this machine.</summary>
    public bool loaded;

    /// <summary>A download of it is kept on this machine, or only the server has it.</summary>
    public void MarkKept(bool isKept) => (loaded, cache) = (isKept, isKept ? AssetCacheType.Caching : AssetCacheType.CDN);

    /// <summary>Whether a file that was kept has all its bytes.</summary>
    public bool IsWhole(string file) => new FileInfo(file) is { Exists: true } kept && (ulong)kept.Length == size;

    /// <summary>The hash of a file's bytes.</summary>
    public static string Of(byte[] file) => Convert.ToHexStringLower(MD5.HashData(file));
}
