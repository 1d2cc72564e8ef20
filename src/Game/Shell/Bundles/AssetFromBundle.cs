namespace Game.Shell.Bundles;

/// <summary>One opened bundle among the sources of assets.</summary>
public sealed class AssetFromBundle : AssetsObject
{
    private readonly Assets assets;

    /// <summary>None for what came with the game: that is a source whether it is registered or not.</summary>
    private readonly AssetMount? mount;

    public AssetFromBundle(Assets assets, AssetBundle bundle)
    {
        this.assets = assets;
        Assetbundle = bundle;
        if (!assets.IsMounted(bundle))
            mount = assets.Mount(bundle, AssetBundleManager.ASSET_ROOT);
    }

    public AssetBundle Assetbundle { get; }

    public override void Unload(bool unloadAllLoadedObjects)
    {
        if (mount == null)
            return;
        assets.Unmount(mount);
        Assetbundle.Dispose();
    }
}
