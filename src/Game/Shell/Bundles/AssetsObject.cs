namespace Game.Shell.Bundles;

/// <summary>An opened source of assets under the name that it was registered by.</summary>
public class AssetsObject
{
    public string mCategory = "";

    public virtual void Unload(bool unloadAllLoadedObjects) { }
}
