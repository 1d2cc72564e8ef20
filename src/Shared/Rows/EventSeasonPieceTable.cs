namespace Shared.Rows;

/// <summary>A piece of the season's picture. They are bought in the order of their keys.</summary>
public struct EventSeasonPieceTable
{
    public int index;

    /// <summary>0 on the last one.</summary>
    public int next;

    /// <summary>The season.</summary>
    public int group;

    /// <summary>Nothing reads it: the picture follows from season and place.</summary>
    public int collectImg;

    /// <summary>Nothing reads it: the event's own pieces pay.</summary>
    [RefersTo<ItemTable>] public int itemindex;

    /// <summary>In pieces that the season's tasks bring.</summary>
    public int price;
}
