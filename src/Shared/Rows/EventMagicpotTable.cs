namespace Shared.Rows;

/// <summary>A brew of the magic pot.</summary>
public struct EventMagicpotTable
{
    public int index;
    [GachaGroup] public int gachaType;
    public int gachaPrice;
}
