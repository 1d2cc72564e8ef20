namespace Shared.Rows;

/// <summary>A text of the current language.</summary>
public struct TextTable
{
    public int index;
    public string text;
}
