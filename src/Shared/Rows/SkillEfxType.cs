namespace Shared.Rows;

/// <summary>The kind of a skill's additional effect.</summary>
public enum SkillEfxType
{
    None,

    /// <summary>Another skill may follow.</summary>
    Efx,

    /// <summary>There may be more of the same.</summary>
    Efx_Sup,
}
