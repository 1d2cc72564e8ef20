using System.Numerics;

namespace Engine.Scrolling;

/// <summary>Pulls a scroll view to a place, fast at first. It only ever stops at whole units, so that nothing blurs.</summary>
public sealed class Spring
{
    private const float NEAR = 0.01f;

    private float gathered;
    private float lastRest;

    internal Spring(Vector2 target, float strength, Action? finished)
    {
        Target = target;
        Strength = strength;
        Finished = finished;
    }

    public Vector2 Target { get; }
    public float Strength { get; set; }

    /// <summary>Called when the view arrives or a press ends the way there. Others may take it over.</summary>
    public Action? Finished { get; set; }

    /// <summary>Hands out the callback, which then isn't called by the spring any more.</summary>
    public Action? TakeFinished()
    {
        var taken = Finished;
        Finished = null;
        return taken;
    }

    /// <summary>The next place on the way; true when that is the end.</summary>
    internal bool Advance(ref Vector2 position, float seconds)
    {
        gathered += seconds;
        var rest = Target - position;
        float distance = rest.LengthSquared();
        var next = position + rest * (1 - MathF.Exp(-Strength * gathered));
        if (distance < NEAR || distance == lastRest || next == Target)
        {
            position = Target;
            return true;
        }
        var whole = Vector2.Round(next);
        if (Vector2.DistanceSquared(whole, position) >= NEAR)
        {
            lastRest = distance;
            gathered = 0;
            position = whole;
        }
        return false;
    }
}
