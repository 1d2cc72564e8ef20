namespace Shared.Rows;

/// <summary>The furniture of a floor.</summary>
public struct FloorTable
{
    public const short SOLD_AT_TIMES = 2;

    public int index;
    [TextId] public int name;

    /// <summary>Its template, and the end of its drawings' names.</summary>
    [TemplatePath("themes")] public string prefab;

    /// <summary>In coins.</summary>
    public int goldPrice;

    /// <summary>Or in gems, as the player chooses.</summary>
    public int diaPrice;

    /// <summary>The number of the stage from which it can be had.</summary>
    public short stageLimit;

    /// <summary>Its picture in the list of furniture.</summary>
    [Picture] public string thumbnail;

    /// <summary>Who lives there once it is repaired.</summary>
    [RefersTo<CharacterTable>] public int[]? npcList;

    /// <summary>What each of them says.</summary>
    [RefersTo<FloorDialogTable>, AsManyAs(nameof(npcList))] public int[]? npcDialogue;

    /// <summary>Who stands there while the floor is still in ruins.</summary>
    [RefersTo<CharacterTable>] public int[]? npcFakeList;

    /// <summary>What those say.</summary>
    [RefersTo<FloorDialogTable>, AsManyAs(nameof(npcFakeList))] public int[]? npcFakeDialogue;

    /// <summary>For the whole floor.</summary>
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCount;

    /// <summary>0 is never for sale, 1 always, 2 at times. The server has the last word, as on the next two.</summary>
    public short themeList;

    /// <summary>Server time in seconds. It counts where <see cref="themeList"/> is 2.</summary>
    public long saleBeginTime;

    /// <summary>The end of that; 0 shows no time.</summary>
    public long saleEndTime;

    /// <summary>A film of it; empty for none.</summary>
    public string floorVideoLink;
}
