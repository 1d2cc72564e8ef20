namespace Game.Shell;

/// <summary>The one way to an asset by path: from the asset bundles, or from what is built into the game.</summary>
public sealed class ResourcesManager : Singleton<ResourcesManager>
{
    private readonly TypedCache mAssetCaches = new();

    public static T? Load<T>(string? filePath, bool bundle) where T : class =>
        bundle ? LoadBundle<T>(filePath) : LoadResource<T>(filePath);

    public static T? LoadCache<T>(string? filePath, bool bundle) where T : class =>
        bundle ? LoadBundle<T>(filePath) : LoadResource<T>(filePath, cache: true);

    /// <summary>The bundles keep what they loaded, whatever the flag says.</summary>
    public static T? LoadBundle<T>(string? filePath, bool cache = true) where T : class =>
        string.IsNullOrEmpty(filePath) ? null : AssetBundleManager.Instance.DataResourceLoad<T>(filePath);

    public static T? LoadResource<T>(string? filePath, bool cache = false) where T : class
    {
        if (string.IsNullOrEmpty(filePath))
            return null;
        string extension = Path.GetExtension(filePath);
        string path = extension == "" ? filePath : filePath.Replace(extension, "");
        return cache && IsInstance() ? Instance.GetCache<T>(path) : LoadBuiltIn<T>(path);
    }

    /// <summary>Reads an asset ahead of its use.</summary>
    public static IEnumerator<Wait> LoadResourceAsync<T>(string filePath) where T : class
    {
        LoadResource<T>(filePath);
        yield return Wait.Frame;
    }

    public void Initialize() { }

    public void Terminate() => mAssetCaches.Clear();

    /// <summary>The picture of a block, by its name.</summary>
    public SpriteInfo? GetBlockSprite(string? sprName) => App.Current.Assets.Sprite(sprName);

    /// <summary>Lets go of the loaded assets that nothing uses any more, a step in each frame.</summary>
    public IEnumerator<Wait> UnloadUnusedAssets(bool GCCollect = true)
    {
        mAssetCaches.Clear();
        AssetBundleManager.Instance.ClearAssetCache();
        yield return Wait.Frame;
        App.Current.Assets.Trim();
        yield return Wait.Frame;
        if (!GCCollect)
            yield break;
        GC.Collect();
        yield return Wait.Frame;
    }

    /// <summary>What is done whenever a scene is left.</summary>
    public IEnumerator<Wait> UnloadUnusedSceneAssets() => UnloadUnusedAssets();

    private T? GetCache<T>(string path) where T : class
    {
        if (mAssetCaches.TryGet(path, out T? known))
            return known;
        T? loaded = LoadBuiltIn<T>(path);
        if (loaded == null)
            Log.Error($"ResourcesManager.GetAsset() : [{path}] 리소스 로딩 에러!");
        else
            mAssetCaches.Add(path, loaded);
        return loaded;
    }

    // Whatever was packaged with the game counts as built in, but the built-in source answers first.
    private static T? LoadBuiltIn<T>(string path) where T : class
    {
        Assets assets = App.Current.Assets;
        if (assets.BuiltIn is { } builtIn && builtIn.Find(path) is { } name)
            return assets.Read<T>(builtIn.Source, name, path);
        return assets.Has(path) ? assets.Load<T>(path) : null;
    }
}
