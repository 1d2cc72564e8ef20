namespace Game.Shell.Bundles;

/// <summary>Owns the opened asset bundles. Their assets are found and kept with all others.</summary>
public sealed partial class AssetBundleManager : MonoSingleton<AssetBundleManager>
{
    /// <summary>What the full names of all bundled assets begin with.</summary>
    public const string ASSET_ROOT = "Assets/Datas/";

    // Never replaced by a later one: texts must have their letters also while a patch goes on.
    private const string FONTS = "fonts";

    /// <summary>The opened bundles by the name under which they were registered.</summary>
    public readonly Dictionary<string, AssetsObject> mAssetBundles = [];

    public void Initialize() { }

    /// <param name="path">Below the asset root, with its file extension.</param>
    public T? DataResourceLoad<T>(string path) where T : class => App.Assets.Has(path) ? App.Assets.Load<T>(path) : null;

    /// <summary>Opens and registers a packaged bundle. One that is missing registers nothing.</summary>
    public void LoadFileAssetBundle(string bundleName)
    {
        if (!mAssetBundles.ContainsKey(bundleName) && LoadBundleFromFile(bundleName) is { } bundle)
            Register(bundleName, bundle);
    }

    public AssetBundle? LoadBundleFromFile(string name) =>
        App.Assets.OpenPackaged(Path.Combine(ResourceUtils.BUILT_ASSETS_DIR, name));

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
        if (fonts != null)
            mAssetBundles[FONTS] = fonts;
    }

    /// <summary>From now on its assets go before older ones of the same path.</summary>
    private void Register(string name, AssetBundle bundle) =>
        mAssetBundles[name] = new AssetFromBundle(App.Assets, bundle) { mCategory = name };
}
