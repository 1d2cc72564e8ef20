namespace Game.UI.Parts;

public enum FontType
{
    /// <summary>The label keeps the font that its template gives it.</summary>
    None,
    Title,
    Description,
    Number,
}

/// <summary>A label whose font follows the language.</summary>
public class UILocailLabel : Label
{
    public FontType mFontType
    {
        get;
        set
        {
            field = value;
            Role = value switch
            {
                FontType.Title => FontRole.Title,
                FontType.Number => FontRole.Number,
                _ => FontRole.Text,
            };
        }
    }
}
