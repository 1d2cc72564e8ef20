namespace Shared.Rows;

/// <summary>How a skill finds its targets.</summary>
public enum SkillTargetType
{
    None,

    /// <summary>The player taps a kind of block.</summary>
    InputId,

    /// <summary>The player taps places.</summary>
    InputLoc,

    /// <summary>The same kind as the skill that it follows.</summary>
    PastId,

    /// <summary>The same places as that one.</summary>
    PastLoc,

    /// <summary>Chance chooses.</summary>
    RandomBlock,

    /// <summary>Whatever helps the goals most.</summary>
    MissionBlock,

    /// <summary>The colour of which there is least.</summary>
    MinBlock,

    /// <summary>The colour of which there is most.</summary>
    MaxBlock,

    /// <summary>The player taps a colour.</summary>
    InputColor,
}
