namespace Shared.Rows;

/// <summary>A language that a guild may speak.</summary>
public struct GuildLanguageTable
{
    public int index;

    /// <summary>Its own name for itself. Nothing reads it: the game knows what languages are called.</summary>
    public string language;

    /// <summary>Two letters, as for texts.</summary>
    public string code;
}
