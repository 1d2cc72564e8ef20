namespace Ways;

/// <summary>A player can't go on here. The message tells in which window, and at which button.</summary>
public sealed class DeadEndException(string message) : Exception(message);
