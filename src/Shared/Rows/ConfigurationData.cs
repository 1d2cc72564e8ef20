namespace Shared.Rows;

/// <summary>One setting: the name of a field and its values.</summary>
public struct ConfigurationData
{
    public int index;
    public string keyword;
    public string[]? value;
}
