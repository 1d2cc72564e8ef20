namespace Shared.Rows;

/// <summary>Whether a blast stops at a piece or goes through it.</summary>
public enum ExplodeType
{
    None,
    General,
    Penetrate,
}
