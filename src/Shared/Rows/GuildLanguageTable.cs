namespace Shared.Rows;

/// <summary>A language that a guild may speak.</summary>
public struct GuildLanguageTable
{
    public int index;

    /// <summary>Its own name for itself.</summary>
    public string language;
    public string code;
}
