namespace Game.Shell.Bundles;

/// <summary>Bundles from the content server, kept on this machine by content version.</summary>
public sealed partial class AssetBundleManager
{
    public const string CACHE_FOLDER = "caches";

    /// <summary>The text that tells of a failed download.</summary>
    private const int TEXT_DOWNLOAD_FAILED = 100000076;

    private readonly Dictionary<string, BundleCache> caches = [];
    private BundleCache? writingCache;

    /// <summary>The kept bundles of a content version.</summary>
    /// <param name="writing">Whether new downloads go there.</param>
    public BundleCache AddAssetCache(string version, bool writing)
    {
        string folder = CacheFolderOf(version);
        if (!caches.TryGetValue(version, out BundleCache? cache))
            caches[version] = cache = new BundleCache(folder);
        if (writing)
            writingCache = cache;
        return cache;
    }

    /// <summary>The cache needs no time to get ready.</summary>
    public IEnumerator<Wait> WaitCachingReady()
    {
        yield break;
    }

    /// <summary>Calls back with 0 and the bundle, or with a text id and none.</summary>
    public IEnumerator<Wait> LoadBundleFromCacheOrDownload(
        string name, string hash, uint crc, Action<int, AssetBundle?> onCompleted, Action<float>? onProgress = null)
    {
        if (CachedDownloadUrl == "")
        {
            onCompleted(TEXT_DOWNLOAD_FAILED, null);
            yield break;
        }
        BundleCache? holder = caches.Values.FirstOrDefault(cache => cache.Holds(name, hash));
        // An update leaves most files as they were, and later starts look for them in its own folder.
        if (holder != null && writingCache?.TakeFrom(holder, name, hash) == true)
            holder = writingCache;
        if (holder?.Open(name, hash) is { } kept)
        {
            onProgress?.Invoke(1);
            onCompleted(0, kept);
            yield break;
        }

        AssetBundle? bundle = null;
        yield return Wait.For(Run(DownloadAssetFromCDN(
            $"{CachedDownloadUrl.TrimEnd('/')}/{name}", (_, data) => bundle = data == null ? null : Keep(name, hash, data), onProgress)));
        onCompleted(bundle == null ? TEXT_DOWNLOAD_FAILED : 0, bundle);
    }

    /// <summary>Removes the kept bundles of a content version; false when there are none.</summary>
    public bool ClearAssetCache(string version)
    {
        string folder = CacheFolderOf(version);
        if (!Directory.Exists(folder))
            return false;
        if (caches.Remove(version, out BundleCache? cache) && cache == writingCache)
            writingCache = null;
        try
        {
            Directory.Delete(folder, recursive: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The kept bundles of version {version} can't be removed: {error.Message}");
            return false;
        }
    }

    /// <summary>Deletes the downloaded videos, of whatever version; false when there is no folder for them.</summary>
    public bool DeleteVideoCache(string version)
    {
        string folder = ResourceUtils.ToCacheAssetsPath(ResourceUtils.VIDEO_DIR);
        if (!Directory.Exists(folder))
            return false;
        Array.ForEach(Directory.GetFiles(folder), SafeFile.Discard);
        return true;
    }

    // Versions come from manifests, which are refused unless a version is made of numbers and dots.
    private static string CacheFolderOf(string version) =>
        Path.Combine(ResourceUtils.ToCacheAssetsPath(CACHE_FOLDER), version);

    private AssetBundle? Keep(string name, string hash, byte[] data)
    {
        // A network that wants a login answers with a page of its own, and a torn connection with half a file.
        if (BundleHash.Of(data) != hash)
        {
            Log.Error($"What came as the bundle {name} ({data.Length} bytes) isn't it.");
            return null;
        }
        BundleCache cache = writingCache ?? AddAssetCache(CachedAssetsVersion, writing: true);
        try
        {
            cache.Store(name, hash, data);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // On a full disk it serves for this once, and the next start fetches it again.
            Log.Error($"The bundle {name} can't be kept: {error.Message}");
            return AssetBundle.Open(data, name);
        }
        return cache.Open(name, hash);
    }
}
