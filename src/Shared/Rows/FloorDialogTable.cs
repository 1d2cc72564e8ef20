namespace Shared.Rows;

/// <summary>What somebody in the town may say; one of these by chance.</summary>
public struct FloorDialogTable
{
    public int index;

    /// <summary>Lines.</summary>
    [TextId] public int[]? floorDialogueList;
}
