namespace Game.Net;

// Pictures that aren't part of the game. Those of the notice board are kept for the next time.
public sealed partial class WebManager
{
    private const string IMAGES = "img";
    private const string KEPT = "texture";
    private const int NO_PICTURE_SIZE = 8;

    private static string GetStreamingAssetsPath => Path.Combine(App.Current.Storage.Persistent, KEPT);

    /// <summary>Fetches a picture of the notice board. Calls with null when there is none.</summary>
    /// <param name="fileName">A plain name: what the server tells must not lead into other folders.</param>
    public void RequestTextureURL(string fileName, Action<Page?> callBack)
    {
        fileName = fileName.Trim();
        if (!IsPlainName(fileName))
            callBack(null);
        else if (GetFileTexture(fileName) is { } kept)
            callBack(kept);
        else
            GetWebRequestTexture(fileName, callBack);
    }

    /// <summary>Fetches the picture at an address, each time anew.</summary>
    public void RequestTextureURL2(string address, Action<Page?> callBack) =>
        Run(WebRequestTextureURL(address, (picture, _) => callBack(picture)));

    private static bool IsPlainName(string name) => name is not ("" or "." or "..") && name.IndexOfAny(['/', '\\', ':', '\0']) < 0;

    private static Page? GetFileTexture(string fileName)
    {
        string file = Path.Combine(GetStreamingAssetsPath, fileName);
        try
        {
            return File.Exists(file) ? Decode(fileName, File.ReadAllBytes(file)) : null;
        }
        catch (IOException error)
        {
            Log.Warn($"{file}: {error.Message}");
            return null;
        }
    }

    private void GetWebRequestTexture(string fileName, Action<Page?> callback)
    {
        if (!IsConnectInternet())
        {
            callback(null);
            return;
        }
        string folder = GameSceneManager.Instance.Configuration?.GetResourcePatchUrl(IMAGES) ?? "";
        Run(WebRequestTextureURL(folder + fileName, (picture, data) =>
        {
            if (picture != null)
                SaveTextureToFile(fileName, data);
            callback(picture);
        }));
    }

    private IEnumerator<Wait> WebRequestTextureURL(string address, Action<Page?, byte[]> answer)
    {
        using HttpRequest http = App.Http.Get(address, GameTableManager.Instance.WebRequestTimeOut);
        yield return Wait.Until(() => http.Finished);
        answer(http.Outcome == HttpOutcome.Done ? Decode(address, http.Data) : null, http.Data);
    }

    /// <summary>What is no picture comes out as none.</summary>
    private static Page? Decode(string name, byte[] data) =>
        Page.Read(new AssetFile(name, name, data)) is { Width: not NO_PICTURE_SIZE, Height: not NO_PICTURE_SIZE } page ? page : null;

    private static void SaveTextureToFile(string fileName, byte[] data)
    {
        try
        {
            Directory.CreateDirectory(GetStreamingAssetsPath);
            SafeFile.Write(Path.Combine(GetStreamingAssetsPath, fileName), data);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It can be fetched again.
            Log.Warn($"{fileName} isn't kept: {error.Message}");
        }
    }
}
