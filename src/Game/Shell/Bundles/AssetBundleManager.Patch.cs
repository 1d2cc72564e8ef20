namespace Game.Shell.Bundles;

/// <summary>What the steps of a patch share: which files there are, and how far it has got.</summary>
public sealed partial class AssetBundleManager
{
    /// <summary>A file still to be fetched.</summary>
    public readonly record struct DownloadData(string mName, int mSize);

    /// <summary>Bundles and videos by name, in the order in which their names came up.</summary>
    public readonly OrderedDictionary<string, BundleHash> mAssetBundleHashs = [];
    public readonly OrderedDictionary<string, BundleHash> mVideoBundleHashs = [];

    public readonly List<DownloadData> mDownloadList = [];

    /// <summary>Fetched in this patch and not yet registered.</summary>
    public readonly Dictionary<string, AssetBundle> mDownloadAssets = [];

    public BundleManifest? mBuiltAssetsManifest;
    public BundleManifest? mBuiltVideoManifest;
    public int mPatchCount;

    /// <summary>Bytes still to be fetched.</summary>
    public ulong BundleVolume { get; private set; }
    public int BundleCount { get; private set; }

    public string CachedDownloadUrl { get; set; } = "";
    public string CachedAssetsVersion { get; set; } = "0";
    public ulong CachedAssetsVerCode { get; set; }

    public bool IsOnlineMode() => !LocalModeManager.IsLocal;

    public bool IsCheckPatchDownload() => false;

    /// <summary>Keeps the manifest for the next start. Nothing is written in offline mode.</summary>
    public void WriteAssetCachedManifest(string name, string? url, BundleManifest? manifest)
    {
        if (manifest == null || !IsOnlineMode())
            return;
        if (!string.IsNullOrEmpty(url))
            manifest.mDownloadUrl = url;
        try
        {
            SafeFile.Write(ResourceUtils.ToCacheAssetsPath(name), manifest.ToJson());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The next start asks the server again.
            Log.Error($"The manifest {name} can't be kept: {error.Message}");
        }
    }

    /// <summary>A manifest packaged with the game; null when it is missing or unreadable.</summary>
    public BundleManifest? LoadManifestFromFile(string path, string name)
    {
        BundleManifest? manifest = BundleManifest.Read(Path.Combine(App.Assets.Folder, path, name));
        foreach (BundleHash entry in manifest?.mBuildHash ?? [])
        {
            entry.cache = AssetCacheType.Built;
            entry.loaded = true;
        }
        return manifest;
    }

    /// <summary>Turns the loading window to its bar, which then tells of files fetched or of files opened.</summary>
    public void LoadingProgressGroupShow(bool isDownloading)
    {
        UIWindowLoading.Instance?.IsDownloading = isDownloading;
        UIWindowLoading.SetProgressGroupShow();
        UIWindowLoading.SetDownloadCount(0, mDownloadList.Count);
    }

    private void ResetPatch()
    {
        mDownloadList.Clear();
        mAssetBundleHashs.Clear();
        mVideoBundleHashs.Clear();
        BundleVolume = 0;
        BundleCount = 0;
        mPatchCount = 0;
    }
}
