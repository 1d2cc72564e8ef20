namespace Shared.Rows;

/// <summary>Three tasks of the night shift; each list has an entry for each.</summary>
public struct EventNightShiftQuestTable
{
    public int index;
    [TextId] public int questid;
    [RefersTo<BlockData>] public int[]? target;
    [AsManyAs(nameof(target))] public int[]? require;
    [RefersTo<ItemTable>, AsManyAs(nameof(target))] public int[]? rewardId;
    [AsManyAs(nameof(target))] public int[]? rewardCount;
}
