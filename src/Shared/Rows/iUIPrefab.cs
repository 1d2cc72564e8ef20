namespace Shared.Rows;

/// <summary>A window template, wherever it comes from.</summary>
public interface iUIPrefab
{
    PreLoadType GetPreloadState();
    int GetIndex();
    bool GetBundle();
    string GetPath();
}
