namespace Game.Shell.Bundles;

/// <summary>A path and the bundle that holds it.</summary>
public sealed class AssetInfo
{
    public string mAssetPath = "";
    public string mBundleName = "";
}
