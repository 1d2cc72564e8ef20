namespace Game.Stage.Ready;

/// <summary>Shows a stage before it begins. The window is still to come.</summary>
public static class UIWindowStageReady
{
    /// <summary>One thing that the stage asks for.</summary>
    /// <param name="mIconName">A sprite.</param>
    public readonly record struct GoalCondition(string mIconName, int mCount);
}
