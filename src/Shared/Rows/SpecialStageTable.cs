namespace Shared.Rows;

/// <summary>A stage of the day, played with a given helper.</summary>
public sealed class SpecialStageTable : StageTableBase
{
    /// <summary>Who plays it, whether the player has him or not.</summary>
    [RefersTo<CharacterTable>] public short character;

    /// <summary>His level there.</summary>
    public short characterLv;

    /// <summary>Nothing reads it: guests bring no tours.</summary>
    [RefersTo<TutorialTable>] public int tutorialStart;

    /// <summary>Nothing reads it either.</summary>
    [RefersTo<TutorialTable>] public int tutorialEnd;

    /// <summary>Items for each star; their counts stand beside them.</summary>
    [RefersTo<ItemTable>] public short[]? starRewardId;

    /// <summary>Of <see cref="starRewardId"/>.</summary>
    [AsManyAs(nameof(starRewardId))] public short[]? starRewarCnt;
}
