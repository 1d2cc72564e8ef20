namespace Shared.Rows;

/// <summary>The stages of one challenge season.</summary>
public struct ChallengeSchedule
{
    public int index;

    /// <summary>In the order in which they are climbed.</summary>
    [RefersTo<ChallengeStageTable>] public int[]? challengeStage;
}
