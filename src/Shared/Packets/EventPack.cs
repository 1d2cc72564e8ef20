namespace Shared.Packets;

/// <summary>How many packs of a sale the player can buy yet.</summary>
public static class PackCells
{
    /// <summary>When there is a new one.</summary>
    public const int RENEWAL = 0;
    public const int LEFT = 1;
}
