namespace Shared.Rows;

/// <summary>What a box costs in the waffle event. The key is its draw.</summary>
public struct EventWaffleGachaTable
{
    [GachaGroup] public int index;
    public int gachaPrice;
}
