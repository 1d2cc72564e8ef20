namespace Shared.Rows;

/// <summary>What the stage calls out after a chain of matches.</summary>
public enum ComplimentType
{
    None,
    Good,
    Great,
    Excellent,
    Awesome,
}
