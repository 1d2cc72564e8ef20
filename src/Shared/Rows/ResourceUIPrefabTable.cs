namespace Shared.Rows;

/// <summary>A window that works before anything is downloaded.</summary>
public struct ResourceUIPrefabTable : iUIPrefab
{
    public int index;

    /// <summary>1: from the downloaded content, else packaged with the game.</summary>
    public int bundle;

    /// <summary>A <see cref="PreLoadType"/>.</summary>
    public int preloadstate;

    /// <summary>Its template.</summary>
    [TemplatePath] public string path;

    public readonly PreLoadType GetPreloadState() => (PreLoadType)preloadstate;
    public readonly int GetIndex() => index;
    public readonly bool GetBundle() => bundle == 1;
    public readonly string GetPath() => path;
}
