namespace Shared.Rows;

/// <summary>The stages of one challenge season.</summary>
public struct ChallengeSchedule
{
    public int index;
    [RefersTo<ChallengeStageTable>] public int[]? challengeStage;
}
