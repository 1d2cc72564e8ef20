namespace Shared.Rows;

/// <summary>How a skill shows itself, step by step.</summary>
public struct SkillDirectingGroupTable
{
    public int index;
    [RefersTo<SkillDirectingTable>] public int[]? directingGroup;
    [RefersTo<SkillDirectingTable>] public int operationEffect;
    [RefersTo<SoundData>] public int targetingSound;
    [RefersTo<SoundData>] public int operationSound;
}
