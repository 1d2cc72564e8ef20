namespace Shared.Rows;

/// <summary>One setting: the name of a field and its values.</summary>
public struct ConfigurationData
{
    public int index;

    /// <summary>A field of SystemConfiguration or ContentsConfiguration, where it is explained.</summary>
    [Key] public string keyword;

    /// <summary>Lists stand in braces.</summary>
    public string[]? value;
}
