namespace Game.Shell;

/// <summary>Owns the opened asset bundles and finds assets in them by path.</summary>
public sealed partial class AssetBundleManager
{
    /// <summary>What the full names of all bundled assets begin with.</summary>
    public const string ASSET_ROOT = "Assets/Datas/";
}
