namespace Shared.Rows;

/// <summary>A skill row with its targets read.</summary>
public struct SkillWappingTable
{
    public SkillTable table;
    public int[]? targetId;
}
