namespace Shared.Rows;

/// <summary>A number that grows with a skill's level.</summary>
public struct SkillValueTable
{
    /// <summary>One value for each level, from the first.</summary>
    public short[]? value;
    public int index;
}
