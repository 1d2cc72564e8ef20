namespace Shared.Packets;

/// <summary>The player's card of today.</summary>
public static class BingoCells
{
    /// <summary>Its first cell is the number of the card.</summary>
    public const int CARD = 0;

    /// <summary>How far each task is, in the order of the card.</summary>
    public const int COUNTS = 1;

    /// <summary>The tasks that are done.</summary>
    public const int DONE = 2;

    /// <summary>The lines that have paid.</summary>
    public const int PAID = 3;
}
