namespace Shared.Marks;

/// <summary>The number, or each number of the list, is a text. 0 means none.</summary>
public sealed class TextIdAttribute : ContentMarkAttribute;
