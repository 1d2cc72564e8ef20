namespace Shared.Packets;

/// <summary>How far the player has run.</summary>
public static class RunCells
{
    /// <summary>Its first cell is the last stage that was won before.</summary>
    public const int START = 0;

    /// <summary>The gifts that he took.</summary>
    public const int TAKEN = 1;
}
