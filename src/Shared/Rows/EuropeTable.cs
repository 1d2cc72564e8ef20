namespace Shared.Rows;

/// <summary>A country in which players must agree to the terms first.</summary>
public struct EuropeTable
{
    public int index;
    public string code;
    public string country;
}
