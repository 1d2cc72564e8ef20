namespace Shared.Rows;

/// <summary>Three tasks of the night shift; each list has an entry for each.</summary>
public struct EventNightShiftQuestTable
{
    public int index;

    /// <summary>What all three ask for.</summary>
    [TextId] public int questid;

    /// <summary>The piece to collect.</summary>
    [RefersTo<BlockData>] public int[]? target;

    /// <summary>How many of it.</summary>
    [AsManyAs(nameof(target))] public int[]? require;
    [RefersTo<ItemTable>, AsManyAs(nameof(target))] public int[]? rewardId;
    [AsManyAs(nameof(target))] public int[]? rewardCount;
}
