namespace Game.Shell.Bundles;

/// <summary>The first steps of a patch: compares what is here with what the server has, and fetches what is missing.</summary>
public sealed partial class AssetBundleManager
{
    private const string MANIFEST = "version.txt";
    private const string LOCAL_COPY = "assetcached.txt";

    /// <summary>Seconds without anything new after which no more will come of a file.</summary>
    private const float LONGEST_SILENCE = 20;

    private const int TEXT_RETRY_TITLE = 100000146;
    private const int TEXT_RETRY = 100000147;
    private const int TEXT_RETRY_BUTTON = 100000145;

    private static GameConfiguration? Configuration => GameSceneManager.Instance.Configuration;

    /// <summary>Works out which files have to be fetched.</summary>
    public IEnumerator<Wait> PatchChecksumProcess()
    {
        yield return Wait.For(Run(WaitCachingReady()));
        ResetPatch();
        Routine films = Run(LoadVideoManifest());
        yield return Wait.For(Run(LoadAssetsManifest()));
        yield return Wait.For(films);
        BundleHash[] all = [.. mAssetBundleHashs.Values, .. mVideoBundleHashs.Values];
        BundleCount = all.Length;
        foreach (BundleHash entry in all.Where(entry => !entry.loaded))
        {
            BundleVolume += entry.size;
            AddDownloadData(entry.name, (int)entry.size);
        }
    }

    public void AddDownloadData(string name, int size) => mDownloadList.Add(new DownloadData(name, size));

    /// <summary>Lists the bundles, each with the place that has its newest content.</summary>
    public IEnumerator<Wait> LoadAssetsManifest()
    {
        mBuiltAssetsManifest = LoadManifestFromFile(ResourceUtils.BUILT_ASSETS_DIR, MANIFEST);
        if (mBuiltAssetsManifest != null)
            UseManifest(mBuiltAssetsManifest, CachedDownloadUrl);
        BundleManifest? local = LoadAssetManifestFromCache(LOCAL_COPY);
        BundleManifest? server = null;
        yield return Wait.For(Run(DownloadAssetsManifest(
            Configuration?.GetPatchVersionUrl() ?? "", retry: true, found => server = found)));
        LogManager.SendOnce("A50_CheckAWS");
        if (server == null)
        {
            if (local != null)
                UseManifest(local, local.mDownloadUrl);
            yield break;
        }
        foreach (BundleHash entry in server.mBuildHash)
            entry.cache = AssetCacheType.CDN;
        string address = Configuration?.GetPatchPlatformUrl() ?? "";
        WriteAssetCachedManifest(LOCAL_COPY, address, server);
        UseManifest(server, address);
        if (local?.mBundleVersion == server.mBundleVersion)
            local.ChangeCacheHash(mAssetBundleHashs);
    }

    /// <summary>What the server had last time, and how much of it was kept. One that is older than the game is thrown away.</summary>
    public BundleManifest? LoadAssetManifestFromCache(string name)
    {
        string file = ResourceUtils.ToCacheAssetsPath(name);
        if (BundleManifest.Read(file) is not { } manifest)
            return null;
        if (manifest.ToVersionCode() < CachedAssetsVerCode)
        {
            ClearAssetCache(manifest.mBundleVersion);
            SafeFile.Discard(file);
            AddAssetCache(CachedAssetsVersion, writing: true);
            return null;
        }
        BundleCache cache = AddAssetCache(manifest.mBundleVersion, writing: true);
        foreach (BundleHash entry in manifest.mBuildHash)
            entry.MarkKept(cache.Holds(entry));
        return manifest;
    }

    /// <summary>Fetches a list of files. With retry it is asked for again, as often as the player wants; offline there is none.</summary>
    public IEnumerator<Wait> DownloadAssetsManifest(string url, bool retry, Action<BundleManifest?> onCompleted)
    {
        // Before the server named a place, there is nobody to ask.
        while (IsOnlineMode() && Configuration is { PatchURL: not "" })
        {
            BundleManifest? manifest = null;
            yield return Wait.For(Run(DownloadAssetFromCDN(
                url, (_, body) => manifest = body == null ? null : BundleManifest.Parse(System.Text.Encoding.UTF8.GetString(body)))));
            if (manifest != null || !retry)
            {
                onCompleted(manifest);
                yield break;
            }
            yield return Wait.For(Run(WaitDownloadRetryPopup()));
            yield return Wait.Frame;
        }
        onCompleted(null);
    }

    /// <summary>Calls back with 0 and the file, or with a text id and none.</summary>
    public IEnumerator<Wait> DownloadAssetFromCDN(string uri, Action<int, byte[]?> completedCallback, Action<float>? progressCallBack = null)
    {
        using HttpRequest request = App.Http.Get(uri);
        (float reached, double heard) = (0, App.Now(Clock.Wall));
        while (!request.Finished)
        {
            progressCallBack?.Invoke(request.Progress);
            if (request.Progress > reached)
                (reached, heard) = (request.Progress, App.Now(Clock.Wall));
            else if (App.Now(Clock.Wall) > heard + LONGEST_SILENCE)
                request.Abort();
            yield return Wait.Frame;
        }
        if (request.Outcome == HttpOutcome.Done)
            completedCallback(0, request.Data);
        else
            completedCallback(TEXT_DOWNLOAD_FAILED, null);
    }

    /// <summary>Says that something couldn't be fetched, and waits until the player wants it tried again.</summary>
    public IEnumerator<Wait> WaitDownloadRetryPopup(Action? onConfirm = null)
    {
        if (UINetworkErrorPopup.Open(TEXT_RETRY_TITLE, TEXT_RETRY, TEXT_RETRY_BUTTON) is { } popup)
            yield return Wait.Until(() => !popup.Exists || popup.mIsClose || !popup.Node.Active);
        onConfirm?.Invoke();
    }

    /// <summary>Fetches the missing bundles, one after the other, each until it is here.</summary>
    public IEnumerator<Wait> PatchAssetDownloadProcess(Action<int> onFallback)
    {
        if (mAssetBundleHashs.Count == 0)
        {
            onFallback(TEXT_DOWNLOAD_FAILED);
            yield break;
        }
        mDownloadAssets.Clear();
        if (!IsOnlineMode())
            yield break;
        AddAssetCache(CachedAssetsVersion, writing: true);
        foreach ((string name, BundleHash entry) in mAssetBundleHashs.Where(pair => !pair.Value.loaded).ToArray())
        {
            AssetBundle? bundle = null;
            while (bundle == null)
            {
                yield return Wait.For(Run(LoadBundleFromCacheOrDownload(
                    name, entry.hashCode, 0, (_, fetched) => bundle = fetched,
                    progress => LoadingProgressCallBack(name, mPatchCount, mDownloadList.Count, progress))));
                if (bundle != null)
                    break;
                yield return Wait.For(Run(WaitDownloadRetryPopup()));
                yield return Wait.Frame;
            }
            mDownloadAssets[name] = bundle;
            entry.MarkKept(true);
            UIWindowLoading.SetDownloadProgress(++mPatchCount, mDownloadList.Count, 1);
            yield return Wait.Frame;
        }
    }

    /// <summary>Shows how much of a file has come. Empty ones aren't worth a word.</summary>
    public void LoadingProgressCallBack(string fileName, int downloadCount, int maxDownloadCount, float persent)
    {
        if (mDownloadList.Find(file => file.mName == fileName).mSize != 0)
            UIWindowLoading.SetDownloadProgress2(downloadCount, maxDownloadCount, persent);
    }

    private void UseManifest(BundleManifest manifest, string address)
    {
        CachedAssetsVersion = manifest.mBundleVersion;
        CachedAssetsVerCode = manifest.ToVersionCode();
        CachedDownloadUrl = address;
        manifest.ChecksumHash(mAssetBundleHashs);
    }
}
