namespace Shared.Rows;

/// <summary>A crest that a guild can choose.</summary>
public struct GuildBadgeTable
{
    public int index;

    /// <summary>Whether it is offered.</summary>
    public short onOff;
    public short sort;
    public GuildBadgeType Type;
    [RefersTo<ItemTable>] public int moneyType;
    public int price;
    [Picture] public string resources;
}
