namespace Shared.Rows;

/// <summary>A word that names and messages may not contain.</summary>
public struct FilterTable
{
    public int index;
    public string text;
}
