namespace Shared.Rows;

/// <summary>A stage of the day, played with a given helper.</summary>
public sealed class SpecialStageTable : StageTableBase
{
    [RefersTo<CharacterTable>] public short character;
    public short characterLv;
    [RefersTo<TutorialTable>] public int tutorialStart;
    [RefersTo<TutorialTable>] public int tutorialEnd;

    /// <summary>Items for each star; their counts stand beside them.</summary>
    [RefersTo<ItemTable>] public short[]? starRewardId;
    [AsManyAs(nameof(starRewardId))] public short[]? starRewarCnt;
}
