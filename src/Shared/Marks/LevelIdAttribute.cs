namespace Shared.Marks;

/// <summary>Each number has a level file.</summary>
public sealed class LevelIdAttribute : ContentMarkAttribute;
