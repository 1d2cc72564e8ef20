namespace Shared.Rows;

/// <summary>What is in a pack.</summary>
public struct PackageTable
{
    public int index;

    /// <summary>What the player gets, but no pack within the pack.</summary>
    [RefersTo<ItemTable>] public int[]? content;

    /// <summary>How many of each.</summary>
    [AsManyAs(nameof(content))] public long[]? count;

    /// <summary>1 lets players in Korea see the chances.</summary>
    public short probabilityBtn;

    /// <summary>Its picture in the shop.</summary>
    [Picture] public string shopImg;
}
