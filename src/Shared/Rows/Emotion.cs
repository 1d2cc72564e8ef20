namespace Shared.Rows;

/// <summary>The face that somebody makes.</summary>
public enum Emotion
{
    None,
    Idle,
    Angry,
    Smile,
    Sad,
    Happy,
    Shock,
}
