namespace Shared.Rows;

/// <summary>A word that names and messages may not contain.</summary>
public struct FilterTable
{
    public int index;

    /// <summary>It is looked for within words, too. With a blank before or after it, a word has to begin or end there.</summary>
    public string text;
}
