namespace Shared.Rows;

/// <summary>A cell of the marble board.</summary>
public struct EventMarbleBoard
{
    public MarbleBoardCellType cellType;
    public int index;

    /// <summary>Such as how far it moves the figure.</summary>
    public int parameter;
    [RefersTo<ItemTable>] public int itemId;
    public int count;
}
