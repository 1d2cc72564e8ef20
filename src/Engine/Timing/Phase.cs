namespace Engine.Timing;

/// <summary>The steps of one frame, in order.</summary>
public enum Phase
{
    Pump,
    Clocks,
    Touch,
    Start,
    Fixed,
    Frame,
    Motion,
    Routines,
    Animators,
    Late,
    Layout,
    Draw,
    End,
}
