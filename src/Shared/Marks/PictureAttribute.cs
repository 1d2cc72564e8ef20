namespace Shared.Marks;

/// <summary>The text names a picture; a star in it stands for numbers from 1. An empty text means none.</summary>
public sealed class PictureAttribute : ContentMarkAttribute;
