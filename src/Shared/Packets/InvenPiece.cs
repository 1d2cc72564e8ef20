namespace Shared.Packets;

/// <summary>How many pieces of a character the player has.</summary>
public sealed class InvenPiece
{
    public int itemId;
    public int quantity;
}
