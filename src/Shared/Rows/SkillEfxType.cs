namespace Shared.Rows;

/// <summary>The kind of a skill's additional effect.</summary>
public enum SkillEfxType
{
    None,
    Efx,
    Efx_Sup,
}
