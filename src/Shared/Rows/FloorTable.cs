namespace Shared.Rows;

/// <summary>The furniture of a floor.</summary>
public struct FloorTable
{
    public int index;
    [TextId] public int name;
    public string prefab;
    public int goldPrice;
    public int diaPrice;

    /// <summary>The number of the stage from which it can be had.</summary>
    public short stageLimit;
    [Picture] public string thumbnail;
    [RefersTo<CharacterTable>] public int[]? npcList;

    /// <summary>What each of them says.</summary>
    [RefersTo<FloorDialogTable>, AsManyAs(nameof(npcList))] public int[]? npcDialogue;

    /// <summary>Who stands there while the floor is still in ruins.</summary>
    [RefersTo<CharacterTable>] public int[]? npcFakeList;
    [RefersTo<FloorDialogTable>, AsManyAs(nameof(npcFakeList))] public int[]? npcFakeDialogue;

    /// <summary>For the whole floor.</summary>
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCount;

    /// <summary>Whether it is for sale. The server has the last word, as on the next two.</summary>
    public short themeList;
    public long saleBeginTime;
    public long saleEndTime;
    public string floorVideoLink;
}
