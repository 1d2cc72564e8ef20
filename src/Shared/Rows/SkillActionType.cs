namespace Shared.Rows;

/// <summary>What a skill does to its targets.</summary>
public enum SkillActionType
{
    None,
    Destroy,
    Bomb,
    Replace,
    Replace_S,
    ReplaceInput,
    Regen,
    AddTurn,
    Lock,
    AddTime,
    Link,
    Switch,
    ScoreBonus,
}
