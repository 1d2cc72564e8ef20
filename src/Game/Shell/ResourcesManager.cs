namespace Game.Shell;

/// <summary>The one way to an asset by path: from the asset bundles, or from what is built into the game.</summary>
public sealed class ResourcesManager : Singleton<ResourcesManager>
{
    public static T? Load<T>(string? filePath, bool bundle) where T : class =>
        bundle ? LoadBundle<T>(filePath) : LoadResource<T>(filePath);

    public static T? LoadCache<T>(string? filePath, bool bundle) where T : class =>
        bundle ? LoadBundle<T>(filePath) : LoadResource<T>(filePath, cache: true);

    /// <summary>What was loaded is kept, whatever the flag says.</summary>
    public static T? LoadBundle<T>(string? filePath, bool cache = true) where T : class =>
        string.IsNullOrEmpty(filePath) ? null : AssetBundleManager.Instance.DataResourceLoad<T>(filePath);

    public static T? LoadResource<T>(string? filePath, bool cache = false) where T : class
    {
        if (string.IsNullOrEmpty(filePath))
            return null;
        string extension = Path.GetExtension(filePath);
        string path = extension == "" ? filePath : filePath.Replace(extension, "");
        Assets assets = App.Current.Assets;
        // Whatever was packaged with the game counts as built in, but the built-in source answers first.
        T? loaded = assets.LoadBuiltIn<T>(path) ?? (assets.Has(path) ? assets.Load<T>(path) : null);
        if (loaded == null && cache)
            Log.Error($"ResourcesManager.GetAsset() : [{path}] 리소스 로딩 에러!");
        return loaded;
    }

    /// <summary>Reads an asset ahead of its use.</summary>
    public static IEnumerator<Wait> LoadResourceAsync<T>(string filePath) where T : class
    {
        LoadResource<T>(filePath);
        yield return Wait.Frame;
    }

    public void Initialize() { }

    /// <summary>The picture of a block, by its name.</summary>
    public SpriteInfo? GetBlockSprite(string? sprName) => App.Current.Assets.Sprite(sprName);

    /// <summary>Lets go of the loaded assets that nothing uses any more, a step in each frame.</summary>
    public IEnumerator<Wait> UnloadUnusedAssets(bool GCCollect = true)
    {
        App.Current.Assets.Trim();
        yield return Wait.Frame;
        if (!GCCollect)
            yield break;
        GC.Collect();
        yield return Wait.Frame;
    }

    /// <summary>What is done whenever a scene is left.</summary>
    public IEnumerator<Wait> UnloadUnusedSceneAssets() => UnloadUnusedAssets();
}
