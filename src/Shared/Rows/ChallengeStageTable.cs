namespace Shared.Rows;

/// <summary>A stage of the weekly challenge.</summary>
public sealed class ChallengeStageTable : StageTableBase
{
    /// <summary>Nothing reads it: stars earn items here.</summary>
    public int[]? starGold;

    /// <summary>Nothing reads it.</summary>
    public string hintVideoLink = "";

    /// <summary>Items for each star; their counts stand beside them.</summary>
    [RefersTo<ItemTable>] public short[]? starRewardId;

    /// <summary>Of <see cref="starRewardId"/>.</summary>
    [AsManyAs(nameof(starRewardId))] public short[]? starRewarCnt;
}
