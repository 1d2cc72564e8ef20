namespace Game.Shell.Bundles;

/// <summary>An opened source of assets under the name that it was registered by.</summary>
public class AssetsObject
{
    public string mCategory = "";

    public virtual void Unload(bool unloadAllLoadedObjects) { }
    public virtual void Unload(string assetName) { }
    public virtual T? LoadAsset<T>(string assetName) where T : class => null;
}
