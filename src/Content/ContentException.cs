namespace Content;

/// <summary>A fault in the content, told so that its author can mend it.</summary>
public sealed class ContentException(string message) : Exception(message);
