namespace Shared.Rows;

/// <summary>How the target texts of a skill are read.</summary>
public enum SkillTargetSubType
{
    None,
    BlockMainType,
    BlockSubType,
    BaseId,
}
