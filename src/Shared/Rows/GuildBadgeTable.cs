namespace Shared.Rows;

/// <summary>A crest that a guild can choose.</summary>
public struct GuildBadgeTable
{
    public int index;

    /// <summary>Nothing reads it: all are offered.</summary>
    public short onOff;

    /// <summary>Higher ones come first.</summary>
    public short sort;

    /// <summary>Nothing reads it.</summary>
    public GuildBadgeType Type;

    /// <summary>Nothing reads it: crests are free.</summary>
    [RefersTo<ItemTable>] public int moneyType;

    /// <summary>Nothing reads it: crests are free.</summary>
    public int price;

    /// <summary>The crest.</summary>
    [Picture] public string resources;
}
