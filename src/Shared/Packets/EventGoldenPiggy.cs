namespace Shared.Packets;

/// <summary>How full the player's piggy is.</summary>
public static class GoldenPiggyCells
{
    public const int CELLS = 0;

    // In CELLS.
    public const int WINS = 0;

    /// <summary>How many piggies he can buy yet.</summary>
    public const int LEFT = 1;
}
