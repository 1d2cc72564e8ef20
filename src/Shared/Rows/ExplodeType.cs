namespace Shared.Rows;

/// <summary>Whether a blast stops at a piece or goes through it.</summary>
public enum ExplodeType
{
    None,

    /// <summary>Stops at what only matches can break.</summary>
    General,

    /// <summary>Goes through that, too.</summary>
    Penetrate,
}
