namespace Shared.Rows;

/// <summary>How a skill shows itself, step by step.</summary>
public struct SkillDirectingGroupTable
{
    public int index;

    /// <summary>Three steps: the call, the deed, and the choice of targets. 0 leaves one out.</summary>
    [RefersTo<SkillDirectingTable>] public int[]? directingGroup;

    /// <summary>What is seen at each target.</summary>
    [RefersTo<SkillDirectingTable>] public int operationEffect;

    /// <summary>For each target that is chosen.</summary>
    [RefersTo<SoundData>] public int targetingSound;

    /// <summary>When the skill begins to work on the board.</summary>
    [RefersTo<SoundData>] public int operationSound;
}
