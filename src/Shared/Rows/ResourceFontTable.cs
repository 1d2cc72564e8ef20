namespace Shared.Rows;

/// <summary>The fonts of one language.</summary>
public struct ResourceFontTable
{
    public int index;

    /// <summary>The language in its own words. Nothing reads it.</summary>
    public string text;

    /// <summary>For numbers.</summary>
    public string font_num;

    /// <summary>For titles.</summary>
    public string font_label;

    /// <summary>For everything else.</summary>
    public string font;
}
