namespace Engine.Texts;

/// <summary>How the lines of a text lie to each other.</summary>
public enum TextAlign
{
    /// <summary>As the pivot lies: on the left edge, in the middle or on the right edge.</summary>
    Auto,
    Left,
    Center,
    Right,
}
