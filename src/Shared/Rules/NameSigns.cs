namespace Shared.Rules;

/// <summary>What names are written with.</summary>
public static class NameSigns
{
    /// <summary>Whether a sign can colour or turn the words behind it. With it, a name could look like another one.</summary>
    public static bool IsMarkup(char sign) => sign is '[' or ']' or '<' or '>';
}
