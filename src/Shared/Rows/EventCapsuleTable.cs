namespace Shared.Rows;

/// <summary>What lies in a capsule.</summary>
public struct EventCapsuleTable
{
    public int index;
    [RefersTo<ItemTable>] public int itemId;
    public int itemCount;

    /// <summary>The capsule that it comes in.</summary>
    [Picture] public string capsuleImg;
}
