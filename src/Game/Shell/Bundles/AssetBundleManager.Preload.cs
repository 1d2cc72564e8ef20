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

        int error = 0;
        bool isComplete = true;
        foreach (var (name, entry) in mAssetBundleHashs)
        {
            if (mAssetBundles.ContainsKey(name))
            {
                mPatchCount++;
                continue;
            }
            AssetBundle? bundle = mDownloadAssets.GetValueOrDefault(name);
            if (bundle == null && entry.cache == AssetCacheType.Caching)
            {
                yield return Wait.For(Run(LoadBundleFromCacheOrDownload(name, entry.hashCode, 0, (code, opened) =>
                {
                    error = code;
                    bundle = opened;
                })));
            }
            else if (bundle == null && entry.cache == AssetCacheType.Built)
            {
                bundle = LoadBundleFromFile(name);
                error = bundle == null ? TEXT_DOWNLOAD_FAILED : 0;
            }
            if (bundle == null)
            {
                isComplete = false;
                break;
            }
            Register(name, bundle);
            mPatchCount++;
            UIWindowLoading.SetDownloadProgress(mPatchCount, mAssetBundleHashs.Count, 1);
            yield return Wait.Frame;
            yield return Wait.Frame;
        }

        mDownloadAssets.Clear();
        if (isComplete)
            onComplete?.Invoke(mPatchCount, BundleCount);
        else
            onFallback?.Invoke(error);
    }

    /// <summary>Whether some content of the server is missing here, so that only what was packaged can be used.</summary>
    public bool CheckCachedAssetsFallback() =>
        mAssetBundleHashs.Count == 0 || mAssetBundleHashs.Values.Any(entry => !entry.loaded);

    private void UsePackagedManifest()
    {
        mAssetBundleHashs.Clear();
        mBuiltAssetsManifest?.ChecksumHash(mAssetBundleHashs);
    }
}
