namespace Shared.Rows;

/// <summary>What a box costs in the waffle event. The key is its draw.</summary>
public struct EventWaffleGachaTable
{
    [GachaGroup] public int index;

    /// <summary>In waffles.</summary>
    public int gachaPrice;
}
