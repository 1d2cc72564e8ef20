namespace Engine.Texts;

/// <summary>What a text is for. Each language has a font for each role.</summary>
public enum FontRole
{
    None,
    Title,
    Text,
    Number,
}
