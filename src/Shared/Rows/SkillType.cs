namespace Shared.Rows;

/// <summary>The kind of a skill.</summary>
public enum SkillType
{
    None,
    Efx,
    Active,
    Passive,
}
