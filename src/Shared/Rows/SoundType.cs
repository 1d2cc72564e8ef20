namespace Shared.Rows;

/// <summary>Where a clip lies and whether it is music.</summary>
public enum SoundType
{
    /// <summary>Music.</summary>
    BGM,
    UI,
    Play,
    Voice,
    Character,
}
