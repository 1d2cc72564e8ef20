namespace Shared.Rows;

/// <summary>A text that can be shown before anything is downloaded.</summary>
public struct ResourceTextTable
{
    public int index;
    public string text;
}
