namespace Game.Player;

// Helpers are all that is owned yet.
public sealed partial class UserManager
{
    private readonly Dictionary<int, Character> characters = [];

    public Character? GetInventoryItem(ItemType type, int index) =>
        type == ItemType.Character ? characters.GetValueOrDefault(index) : null;

    /// <summary>Puts a thing into the player's bag, in place of one of the same kind.</summary>
    public void SetInvenInfo(ItemType type, int index, Character inven)
    {
        if (type == ItemType.Character)
            characters[index] = inven;
    }
}
