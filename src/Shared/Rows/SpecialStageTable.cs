namespace Shared.Rows;

/// <summary>A stage of the day, played with a given helper.</summary>
public sealed class SpecialStageTable : StageTableBase
{
    [RefersTo<CharacterTable>] public short character;
    public short characterLv;
    public int tutorialStart;
    public int tutorialEnd;

    /// <summary>Items for each star; their counts stand beside them.</summary>
    public short[]? starRewardId;
    public short[]? starRewarCnt;
}
