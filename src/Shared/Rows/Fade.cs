namespace Shared.Rows;

/// <summary>How the screen goes dark, or comes back.</summary>
public enum Fade
{
    None,

    /// <summary>From covered to clear.</summary>
    In,

    /// <summary>From clear to covered.</summary>
    Out,

    /// <summary>To covered and back.</summary>
    InOut,
}
