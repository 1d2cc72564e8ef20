namespace Shared.Rows;

/// <summary>How a limited event marks colour pieces. The key is what the event's first parameter names.</summary>
public struct EventBlockCollectTable
{
    public int index;

    /// <summary>The colours whose pieces may carry the mark.</summary>
    public BlockSubType[]? blockColors;

    /// <summary>Played when a marked piece is collected.</summary>
    [RefersTo<EffectTable>] public int eventFx;

    /// <summary>The mark on the piece.</summary>
    [Picture] public string? eventSprite;

    /// <summary>Marks on a new board.</summary>
    public int placementCount;

    /// <summary>Chance from 0 to 1 that a new piece bears the mark.</summary>
    public float spawnRate;
}
