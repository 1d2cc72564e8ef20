namespace Game.Shell;

/// <summary>What goes on in a scene.</summary>
public enum PlayStateType
{
    Idle = 0,
    Pause = 1,
    Resume = 2,
    Suspend = 3,

    /// <summary>For good: no message leads out of it.</summary>
    End = 4,
}

public enum PlayStateParam
{
    Default = 0,
}
