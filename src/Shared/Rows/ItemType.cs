namespace Shared.Rows;

/// <summary>Where an item lies in the player's bag.</summary>
public enum ItemType
{
    None = -1,
    Goods,
    Character,
    CharacterPieces,
    Special,
    Theme,
}
