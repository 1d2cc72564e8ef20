namespace Engine.Texts;

public enum TextFit
{
    /// <summary>The label is as large as its text. Lines longer than the widest allowed are broken.</summary>
    Grow,

    /// <summary>The label keeps its size; a long text is broken and made smaller.</summary>
    Shrink,

    /// <summary>The label keeps its width and grows in height with the lines.</summary>
    Wrap,
}
