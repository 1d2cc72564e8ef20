namespace Game.Characters;

// What its lists hold.
public sealed partial class UIWindowInven
{
    /// <summary>A helper, whether the player has him or not. He is known by his row.</summary>
    public sealed class CharacterUI : Inventory
    {
        public bool mBadge;

        /// <summary>0 for one whom the player doesn't have.</summary>
        public short mLevel;

        /// <summary>How often he came since his last level.</summary>
        public int mQuantity;
        public string mName = "";
        public CharacterTable mTable;
    }

    /// <summary>The pieces of a helper.</summary>
    public sealed class PiecesUI : Inventory
    {
        public bool mBadge;

        /// <summary>The player has some, or the helper himself.</summary>
        public bool mIsHave;
        public int mQuantity;
        public string mName = "";
        public ItemTable mTable;
    }
}
