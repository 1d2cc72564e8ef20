namespace Game.Stage.Hud;

/// <summary>What the picture behind the board tells.</summary>
public enum StageFrameMode
{
    Normal,

    /// <summary>A boss or a hard stage.</summary>
    Hard,

    /// <summary>The stage is won.</summary>
    Award,
    Raid,
}
