namespace Game.Stage.Hud;

/// <summary>What the helper in the stage shows; the animator's states have the same names in small letters.</summary>
public enum ExpressionAni
{
    IDLE,
    IDLE_BAD1,
    IDLE_BAD2,
    BAD,
    GOOD,
    GREAT,
    EXCELLENT,
    AWESOME,
    PROGRESS,
    SUGGEST,
    REWARD,
    WIN,
    DEFEAT,
}
