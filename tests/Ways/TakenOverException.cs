namespace Ways;

/// <summary>A way ends because somebody else's finger went on from there.</summary>
public sealed class TakenOverException() : Exception("Another finger went on from here.");
