namespace Shared.Rows;

/// <summary>A piece of the season's picture. They are bought in the order of their keys.</summary>
public struct EventSeasonPieceTable
{
    public int index;

    /// <summary>0 on the last one.</summary>
    public int next;

    /// <summary>The season.</summary>
    public int group;
    public int collectImg;

    /// <summary>What is paid with.</summary>
    [RefersTo<ItemTable>] public int itemindex;
    public int price;
}
