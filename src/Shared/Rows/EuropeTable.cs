namespace Shared.Rows;

/// <summary>A country in which players must agree to the terms first.</summary>
public struct EuropeTable
{
    public int index;

    /// <summary>Two letters, as in addresses.</summary>
    public string code;

    /// <summary>Nothing reads it but people.</summary>
    public string country;
}
