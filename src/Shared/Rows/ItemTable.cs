namespace Shared.Rows;

/// <summary>Something that can be given, bought or owned.</summary>
public struct ItemTable
{
    /// <summary>0 keeps the item out of the lists of helpers.</summary>
    public short show;

    /// <summary>Higher ones come first in the bag.</summary>
    public short sortTop;

    /// <summary>Not 0: the item is held for a time instead of being counted.</summary>
    public short limitType;

    /// <summary>1 gives endless hearts for a time; 2 lets the player choose a helper.</summary>
    public short effect;

    /// <summary>Not 0: the item may be taken together with all others at once.</summary>
    public short getAll;
    public ItemType invenType;
    public int index;
    [TextId] public int name;
    [TextId] public int desc;

    /// <summary>1: it lapses at a time that the server names.</summary>
    public int limitTime;

    /// <summary>Above 0: the row that tells what is inside.</summary>
    public int package;
    [Picture] public string icon;

    public readonly bool IsHelperOfChoice => effect == 2;
}
