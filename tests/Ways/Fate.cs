namespace Ways;

/// <summary>How the answers on a way and the player's own steps cross.</summary>
/// <param name="Answer">Which of those that the way brings has a fate of its own, from 0 on. All others come at once.</param>
/// <param name="Delay">Seconds by which it is late; infinite when the line falls silent.</param>
/// <param name="Lost">How often it gets lost, at once. The game asks once more by itself.</param>
/// <param name="Pause">Seconds for which the player hesitates, while every answer takes its time.</param>
public readonly record struct Fate(int Answer, float Delay = 0, int Lost = 0, float Pause = 0)
{
    /// <summary>Seconds that an answer takes while the player hesitates.</summary>
    public const float LAG = 1;

    private const int ALL = -1;

    /// <summary>All answers come at once.</summary>
    public static Fate Kind => new(ALL);

    /// <summary>Whether he hears everything in the end, so that his way must lead where it always does.</summary>
    public bool IsHeard => Lost < 2 && float.IsFinite(Delay);

    /// <summary>Seconds that anything can be late.</summary>
    public float Latest => float.IsFinite(Delay) ? Delay + (Pause > 0 ? LAG : 0) : 0;

    public static Fate After(float pause) => new(ALL, Pause: pause);

    public override string ToString() => Pause > 0 ? $"after {Pause:0.00} s"
        : Lost > 0 ? $"answer {Answer} lost {Lost} times"
        : Answer == ALL ? "without a delay"
        : $"answer {Answer} late by {Delay:0.00} s";
}
