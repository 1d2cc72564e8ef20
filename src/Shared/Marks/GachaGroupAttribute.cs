namespace Shared.Marks;

/// <summary>The number is a draw that has lots. Values below 1 mean none.</summary>
public sealed class GachaGroupAttribute : ContentMarkAttribute;
