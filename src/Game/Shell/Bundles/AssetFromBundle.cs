namespace Game.Shell.Bundles;

/// <summary>One opened bundle, and what was loaded from it.</summary>
public sealed class AssetFromBundle(Assets assets, AssetBundle? bundle) : AssetsObject
{
    private readonly AssetMount? mount = bundle == null ? null : assets.Mount(bundle, AssetBundleManager.ASSET_ROOT);

    public int mReferenceCount;
    public readonly Dictionary<string, object?> mAssetMap = [];

    public AssetBundle? Assetbundle { get; } = bundle;

    public override T? LoadAsset<T>(string assetName) where T : class
    {
        if (assetName.IsNullOrEmpty() || Assetbundle == null)
            return null;
        if (mAssetMap.GetValueOrDefault(assetName) is { } known)
            return known as T;
        T? loaded = assets.Read<T>(Assetbundle, assetName, mount!.PathOf(assetName));
        mAssetMap[assetName] = loaded;
        mReferenceCount++;
        return loaded;
    }

    public override void Unload(bool unloadAllLoadedObjects)
    {
        if (unloadAllLoadedObjects)
            mAssetMap.Clear();
        if (mount != null)
            assets.Unmount(mount);
        Assetbundle?.Dispose();
    }

    public override void Unload(string assetName)
    {
        if (--mReferenceCount <= 0)
            Unload(unloadAllLoadedObjects: true);
    }
}
