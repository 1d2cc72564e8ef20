/*
 * Builds one table of films from three manifests, then fetches what is missing. LoadVideoManifest
 * merges the packaged list, the copy kept from an earlier start and the server's list into
 * mVideoBundleHashs, where a higher revision wins and a tie keeps the entry already there.
 * PatchVideoDownloadProcess walks that table, so it has to run afterwards, and
 * GetVideoURLFromCache turns the marks left on an entry into a path.
 */
namespace Game.Shell.Bundles;

/// <summary>The short films that show how something goes. They are plain files: some came with the game, others are fetched.</summary>
public sealed partial class AssetBundleManager
{
    private const string LOCAL_VIDEO_COPY = "videocached.txt";

    private static string VideoFolder => ResourceUtils.ToCacheAssetsPath(ResourceUtils.VIDEO_DIR);

    /// <summary>The server keeps a set of them for each packaged one.</summary>
    private string VideoVersion => mBuiltVideoManifest?.mBundleVersion ?? "";

    /// <summary>Lists the films, each in its newest version.</summary>
    public IEnumerator<Wait> LoadVideoManifest()
    {
        mBuiltVideoManifest = LoadManifestFromFile(ResourceUtils.BUILT_VIDEO_DIR, MANIFEST);
        mBuiltVideoManifest?.ChecksumVersion(mVideoBundleHashs);
        LoadVideoManifestFromCache(LOCAL_VIDEO_COPY, mBuiltVideoManifest?.ToVersionCode() ?? 0)?.ChecksumVersion(mVideoBundleHashs);
        // A null manifest is neither written nor merged, so the local lists stand.
        yield return Wait.For(Run(DownloadAssetsManifest(Configuration?.GetVideoUrl(VideoVersion) ?? "", retry: true, server =>
        {
            WriteAssetCachedManifest(LOCAL_VIDEO_COPY, Configuration?.GetResourcePatchUrl(ResourceUtils.VIDEO_DIR), server);
            server?.ChecksumVersion(mVideoBundleHashs);
        })));
    }

    public BundleManifest? LoadVideoManifestFromCache(string name, ulong versionCode)
    {
        string file = ResourceUtils.ToCacheAssetsPath(name);
        if (BundleManifest.Read(file) is not { } manifest)
            return null;
        // A copy older than the packaged list goes, and the downloaded films with it: packaged
        // 1.2.0 gives 1002000000, a kept 1.1.9 gives 1001009000 and is dropped. An equal version
        // stays.
        if (manifest.ToVersionCode() < versionCode)
        {
            DeleteVideoCache(manifest.mBundleVersion);
            SafeFile.Discard(file);
            return null;
        }
        // Marks read from the copy are overwritten by what lies on disk: a film whose length
        // differs from the listed size counts as still to be fetched.
        foreach (BundleHash entry in manifest.mBuildHash)
            entry.MarkKept(entry.IsWhole(Path.Combine(VideoFolder, entry.name)));
        return manifest;
    }

    /// <summary>Fetches the missing films. Where that isn't possible, the packaged one has to do.</summary>
    public IEnumerator<Wait> PatchVideoDownloadProcess(Action<int> onFallback)
    {
        string address = Configuration?.GetResourcePatchUrl(ResourceUtils.VIDEO_DIR) ?? "";
        // The array is a snapshot, because the loop waits across frames and a table changed
        // meanwhile would break a live enumeration.
        foreach (BundleHash entry in mVideoBundleHashs.Values.Where(entry => !entry.loaded).ToArray())
        {
            // Asks again after each failed download until a film comes or the game goes offline.
            // Without an address it isn't entered at all.
            while (IsOnlineMode() && address != "" && !entry.loaded)
            {
                byte[]? film = null;
                yield return Wait.For(Run(DownloadAssetFromCDN(
                    $"{address}{VideoVersion}/{entry.name}", (_, body) => film = body,
                    progress => LoadingProgressCallBack(entry.name, mPatchCount, mDownloadList.Count, progress))));
                if (film != null)
                {
                    AddVideoCache(entry, film);
                    // Leaves even when the film couldn't be written; the entry is then still not
                    // loaded, and the packaged film is tried below.
                    break;
                }
                yield return Wait.For(Run(WaitDownloadRetryPopup()));
                yield return Wait.Frame;
            }
            if (!entry.loaded)
            {
                // Changes the entry that the table holds, so its path now leads to the packaged
                // film. If none has that name, the path stays empty.
                mBuiltVideoManifest?.CopyBundleHashFromName(entry);
                onFallback(TEXT_DOWNLOAD_FAILED);
            }
            UIWindowLoading.SetDownloadProgress(++mPatchCount, mDownloadList.Count, 1);
            yield return Wait.Frame;
        }
    }

    /// <summary>False when there is no room for it.</summary>
    public bool AddVideoCache(BundleHash bundleHash, byte[] film)
    {
        try
        {
            SafeFile.Write(Path.Combine(VideoFolder, bundleHash.name), film);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The film {bundleHash.name} can't be kept: {error.Message}");
            return false;
        }
        // Marked only after the write, so a failed one leaves the entry as it was.
        bundleHash.MarkKept(true);
        return true;
    }

    /// <summary>Where a film lies; empty when it isn't here.</summary>
    public string GetVideoURLFromCache(string fileName) => mVideoBundleHashs.GetValueOrDefault(fileName) switch
    {
        { loaded: true, cache: AssetCacheType.Caching } => Path.Combine(VideoFolder, fileName),
        { loaded: true, cache: AssetCacheType.Built } =>
            Path.Combine(App.Assets.Folder, ResourceUtils.BUILT_VIDEO_DIR, fileName),
        _ => "",
    };
}
