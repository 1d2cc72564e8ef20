namespace Game.Shell.Bundles;

/// <summary>The last step of a patch: opens every bundle that the tables list.</summary>
public sealed partial class AssetBundleManager
{
    /// <summary>
    /// Registers one bundle after the other, with two frames between them. The fallback hears a text id, or 0,
    /// when not all could be had.
    /// </summary>
    public IEnumerator<Wait> PatchAssetPreloadProcess(Action<int, int>? onComplete, Action<int>? onFallback)
    {
        if (mAssetBundleHashs.Count == 0)
        {
            onFallback?.Invoke(TEXT_DOWNLOAD_FAILED);
            yield break;
        }
        mPatchCount = 0;
        LoadingProgressGroupShow(isDownloading: false);
        UIWindowLoading.SetDownloadProgress(0, mAssetBundleHashs.Count, 0);
        yield return Wait.Frame;

        if (CheckCachedAssetsFallback())
        {
            foreach (AssetBundle downloaded in mDownloadAssets.Values)
                downloaded.Dispose();
            mDownloadAssets.Clear();
            yield return Wait.Frame;
            App.Assets.Trim();
            UsePackagedManifest();
        }

        foreach (var (name, entry) in mAssetBundleHashs)
        {
            if (mAssetBundles.ContainsKey(name))
            {
                mPatchCount++;
                continue;
            }
            (int error, AssetBundle? bundle) = (0, null);
            yield return Wait.For(Run(OpenBundle(name, entry, (code, opened) => (error, bundle) = (code, opened))));
            if (bundle == null)
            {
                mDownloadAssets.Clear();
                onFallback?.Invoke(error);
                yield break;
            }
            Register(name, bundle);
            mPatchCount++;
            UIWindowLoading.SetDownloadProgress(mPatchCount, mAssetBundleHashs.Count, 1);
            yield return Wait.Frame;
            yield return Wait.Frame;
        }
        mDownloadAssets.Clear();
        onComplete?.Invoke(mPatchCount, BundleCount);
    }

    /// <summary>Whether some content of the server is missing here, so that only what was packaged can be used.</summary>
    public bool CheckCachedAssetsFallback() =>
        mAssetBundleHashs.Count == 0 || mAssetBundleHashs.Values.Any(entry => !entry.loaded);

    /// <summary>Takes a bundle from where it is to be had. Nothing is heard of one that no place has.</summary>
    private IEnumerator<Wait> OpenBundle(string name, BundleHash entry, Action<int, AssetBundle?> onOpened)
    {
        if (mDownloadAssets.TryGetValue(name, out AssetBundle? downloaded))
        {
            onOpened(0, downloaded);
        }
        else if (entry.cache == AssetCacheType.Caching)
        {
            yield return Wait.For(Run(LoadBundleFromCacheOrDownload(name, entry.hashCode, 0, onOpened)));
        }
        else if (entry.cache == AssetCacheType.Built)
        {
            AssetBundle? packaged = LoadBundleFromFile(name);
            onOpened(packaged == null ? TEXT_DOWNLOAD_FAILED : 0, packaged);
        }
    }

    private void UsePackagedManifest()
    {
        mAssetBundleHashs.Clear();
        mBuiltAssetsManifest?.ChecksumHash(mAssetBundleHashs);
    }
}
