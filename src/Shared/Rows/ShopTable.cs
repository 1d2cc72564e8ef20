namespace Shared.Rows;

/// <summary>Something for sale.</summary>
public struct ShopTable
{
    public LimitDayType limitType;

    /// <summary>A <see cref="GoodsType"/> or another item.</summary>
    [RefersTo<ItemTable>] public short moneyType;

    /// <summary>A <see cref="ShopTabTalbeType"/>.</summary>
    public short tab;

    /// <summary>Below 1 it isn't offered. The server has the last word, as on <see cref="sort"/>.</summary>
    public short onSale;

    /// <summary>1 puts the count into the name.</summary>
    public short textSynth;

    /// <summary>How many can be bought in a period.</summary>
    public short limitCount;

    /// <summary>Percent.</summary>
    public short imgSize;

    /// <summary>1 a sticker with a number, 2 a percentage.</summary>
    public short promotionType;

    /// <summary>1 sends it by mail.</summary>
    public short getType;
    public int index;
    [RefersTo<ItemTable>] public int itemId;
    public int itemCount;

    /// <summary>Shown beside the count.</summary>
    public int bonus;

    /// <summary>0 is free.</summary>
    public int price;

    /// <summary>Whose picture and name it shows.</summary>
    [RefersTo<ItemTable>] public int itemIndex;

    /// <summary>Higher ones come first.</summary>
    [Signed] public int sort;

    /// <summary>The sticker's number, or how many percent are saved.</summary>
    public int promotionValue;

    /// <summary>Seconds between two purchases that an advert pays for.</summary>
    public int cooltime;

    /// <summary>In the two stores; "0" for none.</summary>
    public string productId_i;

    /// <summary>The same in the other store.</summary>
    public string productId_g;
}
