namespace Shared.Marks;

/// <summary>The number is a sound, packaged with the game or not. Values below 1 mean none.</summary>
public sealed class SoundIdAttribute : ContentMarkAttribute;
