namespace Game.Shell.Bundles;

/// <summary>Owns the opened asset bundles and finds assets in them by path.</summary>
public sealed partial class AssetBundleManager : MonoSingleton<AssetBundleManager>
{
    /// <summary>What the full names of all bundled assets begin with.</summary>
    public const string ASSET_ROOT = "Assets/Datas/";

    // Never replaced by a later one: texts must have their letters also while a patch goes on.
    private const string FONTS = "fonts";

    private static readonly string[] NeverCached = ["table", "stageprefab"];

    private readonly TypedCache mAssetCaches = new();

    /// <summary>The opened bundles by the name under which they were registered.</summary>
    public readonly Dictionary<string, AssetsObject> mAssetBundles = [];

    /// <summary>The bundle of each asset, by the asset's full name.</summary>
    public readonly Dictionary<string, AssetInfo> mAssetInfos = new(StringComparer.OrdinalIgnoreCase);

    public void Initialize() => mAssetCaches.Clear();

    /// <param name="path">Below the asset root, with its file extension.</param>
    public T? DataResourceLoad<T>(string path) where T : class
    {
        string fullPath = ASSET_ROOT + path;
        string bundleName = FindBundleName(fullPath);
        if (bundleName != "")
            return GetCache<T>(bundleName, fullPath);
        // Packaged content can be had before any patch, so that a stage opens directly.
        return App.Assets.Has(path) ? App.Assets.Load<T>(path) : null;
    }

    /// <summary>Empty when no registered bundle lists the asset.</summary>
    public string FindBundleName(string fullPath) => mAssetInfos.GetValueOrDefault(fullPath)?.mBundleName ?? "";

    public T? GetCache<T>(string bundleName, string filePath) where T : class
    {
        if (mAssetCaches.TryGet(filePath, out T? known))
            return known;
        T? loaded = mAssetBundles.GetValueOrDefault(bundleName)?.LoadAsset<T>(filePath);
        if (loaded != null && !NeverCached.Contains(bundleName))
            mAssetCaches.Add(filePath, loaded);
        return loaded;
    }

    public void ClearAssetCache() => mAssetCaches.Clear();

    /// <summary>Opens and registers a packaged bundle. One that is missing registers nothing.</summary>
    public void LoadFileAssetBundle(string bundleName)
    {
        if (!mAssetBundles.ContainsKey(bundleName) && LoadBundleFromFile(bundleName) is { } bundle)
            Register(bundleName, bundle);
    }

    public AssetBundle? LoadBundleFromFile(string name) =>
        AssetBundle.Open(Path.Combine(App.Assets.Folder, ResourceUtils.BUILT_ASSETS_DIR, name));

    /// <summary>Forgets what the patch worked out and, when asked, closes all bundles but the fonts.</summary>
    public void Release(bool unload)
    {
        ResetPatch();
        if (!unload)
            return;

        mAssetBundles.Remove(FONTS, out AssetsObject? fonts);
        foreach (AssetsObject source in mAssetBundles.Values)
            source.Unload(unloadAllLoadedObjects: true);
        mAssetBundles.Clear();
        mAssetInfos.Clear();
        if (fonts == null)
            return;
        if (fonts is AssetFromBundle { Assetbundle: { } bundle })
            Index(bundle);
        mAssetBundles[FONTS] = fonts;
    }

    private void Register(string name, AssetBundle bundle)
    {
        Index(bundle);
        mAssetBundles[name] = new AssetFromBundle(App.Assets, bundle) { mCategory = name };
    }

    // An asset stays with the first bundle that listed it.
    private void Index(AssetBundle bundle)
    {
        foreach (string name in bundle.Names)
            mAssetInfos.TryAdd(name, new AssetInfo { mAssetPath = name, mBundleName = bundle.Name });
    }
}
