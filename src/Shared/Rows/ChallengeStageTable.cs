namespace Shared.Rows;

/// <summary>A stage of the weekly challenge.</summary>
public sealed class ChallengeStageTable : StageTableBase
{
    public int[]? starGold;
    public string hintVideoLink = "";

    /// <summary>Items for each star; their counts stand beside them.</summary>
    [RefersTo<ItemTable>] public short[]? starRewardId;
    [AsManyAs(nameof(starRewardId))] public short[]? starRewarCnt;
}
