namespace Shared.Rows;

/// <summary>How a skill finds its targets.</summary>
public enum SkillTargetType
{
    None,
    InputId,
    InputLoc,
    PastId,
    PastLoc,
    RandomBlock,
    MissionBlock,
    MinBlock,
    MaxBlock,
    InputColor,
}
