namespace Shared.Rows;

/// <summary>What a skill does to its targets.</summary>
public enum SkillActionType
{
    None,

    /// <summary>Hits each of them.</summary>
    Destroy,

    /// <summary>A blast around each, as <see cref="SkillTable.bombRange"/> says.</summary>
    Bomb,

    /// <summary>Turns them into <see cref="SkillTable.actionId"/>.</summary>
    Replace,
    Replace_S,
    ReplaceInput,

    /// <summary>Shuffles the board.</summary>
    Regen,

    /// <summary>Gives moves, or seconds where a clock runs.</summary>
    AddTurn,

    /// <summary>Shields them.</summary>
    Lock,
    AddTime,
    Link,
    Switch,
    ScoreBonus,
}
