namespace Shared.Rows;

/// <summary>A brew of the magic pot.</summary>
public struct EventMagicpotTable
{
    public int index;

    /// <summary>What it may turn into.</summary>
    [GachaGroup] public int gachaType;

    /// <summary>In reagents.</summary>
    public int gachaPrice;
}
