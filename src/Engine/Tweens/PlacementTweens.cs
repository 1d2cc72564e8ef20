/*
 * Tweens that move, turn, scale or shake a node, lead it along a path or hand their progress to a
 * setter. Begin reads where the target stands when the tween's turn comes, and Write then sets the
 * value for a progress, so Begin has to run first. Each write works from that start and not from
 * the last value, so frames of uneven length add up no error.
 */
using System.Numerics;

namespace Engine.Tweens;

internal sealed class MoveTween(Component owner, Node target, Vector2 to, float seconds, Space space, bool onlyX = false)
    : Tween(owner, target, seconds)
{
    private Vector2 from;

    private protected override void Begin() => from = space == Space.World ? Target.WorldPosition : Target.Position;

    private protected override void Write(float progress)
    {
        Vector2 at = Vector2.Lerp(from, to, progress);
        // Y is read anew at each write, so that something else can move the node up and down
        // meanwhile.
        if (onlyX)
            at.Y = space == Space.World ? Target.WorldPosition.Y : Target.Position.Y;
        if (space == Space.World)
            Target.WorldPosition = at;
        else
            Target.Position = at;
    }
}

internal sealed class RotateTween(Component owner, Node target, float to, float seconds) : Tween(owner, target, seconds)
{
    private float from;

    private protected override void Begin() => from = Target.Rotation;
    private protected override void Write(float progress) => Target.Rotation = from + (to - from) * progress;
}

internal sealed class ScaleTween(Component owner, Node target, Vector2 to, float seconds) : Tween(owner, target, seconds)
{
    private Vector2 from;

    private protected override void Begin() => from = Target.Scale;
    private protected override void Write(float progress) => Target.Scale = Vector2.Lerp(from, to, progress);
}

/// <summary>Hands its progress to a setter, for whatever has no tween of its own.</summary>
internal sealed class ChangeTween(Component owner, Node? target, Action<float> write, float seconds)
    : Tween(owner, target, seconds)
{
    private protected override void Write(float progress) => write(progress);
}

/// <summary>
/// Jolts the node about its place; the place itself is kept in the end. Each jolt goes back across the place,
/// up to so many degrees off the straight way.
/// </summary>
internal sealed class ShakeTween(
    Component owner, Node target, float strength, float seconds, int jolts, bool fades, float spread)
    : Tween(owner, target, seconds)
{
    // Its own row of numbers: how a shake looks must not change the course of a seeded game.
    private readonly Rng looks = new((ulong)(owner.App.Frame * 31 + jolts));
    private Vector2 home, from, to;
    /// <summary>
    /// No jolt has this number, so the first write already picks a place to go to.
    /// </summary>
    private int jolt = -1;
    private float heading;

    private protected override void Begin()
    {
        home = Target.Position;
        heading = looks.Float(0, MathF.Tau);
    }

    private protected override void Write(float progress)
    {
        // The last jolt aims off the place, so the end sets home itself instead of a blend.
        if (progress >= 1)
        {
            Target.Position = home;
            return;
        }
        float along = progress * jolts;
        if ((int)along != jolt)
        {
            // Each jolt starts where the last one aimed. A half turn plus the random part leads
            // back across home: from heading 0 with a spread of 20, the next lies between 160 and
            // 200 degrees. When fading, the reach is set once per jolt, such as 0.75 of the
            // strength at progress 0.25.
            jolt = (int)along;
            from = to;
            heading += MathF.PI + float.DegreesToRadians(looks.Float(-spread, spread));
            to = new Vector2(MathF.Cos(heading), MathF.Sin(heading)) * strength * (fades ? 1 - progress : 1);
        }
        Target.Position = home + Vector2.Lerp(from, to, along - jolt);
    }
}

/// <summary>Follows points at constant speed and reports each one as it is left behind or reached, in order.</summary>
internal sealed class PathTween(
    Component owner, Node target, IReadOnlyList<Vector2> points, float seconds, Action<int>? reached, Space space)
    : Tween(owner, target, seconds)
{
    /// <summary>
    /// The way from the first point to each one, so entry 0 stays 0.
    /// </summary>
    private readonly float[] lengths = new float[points.Count];
    private int next;

    /// <summary>
    /// With a callback the tween counts as due from its start, since points are passed at times
    /// other than its end.
    /// </summary>
    internal override long NextDue => reached == null ? base.NextDue : Start;
    internal override bool HasCalls => reached != null || base.HasCalls;

    private protected override void Begin()
    {
        next = 0;
        for (int i = 1; i < points.Count; i++)
            lengths[i] = lengths[i - 1] + Vector2.Distance(points[i - 1], points[i]);
    }

    private protected override void Write(float progress)
    {
        if (points.Count == 0)
            return;
        int last = points.Count - 1;
        float along = progress >= 1 ? lengths[last] : progress * lengths[last];
        int i = 0;
        // Stops at the last stretch, so that i + 1 stays a valid point. For (0,0), (3,0), (3,4)
        // the lengths are 0, 3, 7; progress 0.5 gives 3.5, which lies 0.125 into the second
        // stretch, at (3,0.5).
        while (i < last - 1 && along >= lengths[i + 1])
            i++;
        float span = last == 0 ? 0 : lengths[i + 1] - lengths[i];
        // A single point, or a last stretch without length, has nothing to divide by and gives its
        // end point.
        Vector2 at = span <= 0 ? points[Math.Min(i + 1, last)] : Vector2.Lerp(points[i], points[i + 1], (along - lengths[i]) / span);
        if (space == Space.World)
            Target.WorldPosition = at;
        else
            Target.Position = at;
        // One write may pass several points, and each is reported. As next only grows, an ease
        // that swings back reports none twice.
        for (; next <= last && (along >= lengths[next] || progress >= 1); next++)
        {
            // The call runs later, when next has moved on, so it needs its own copy of the number.
            int point = next;
            if (reached != null)
                Tweens.CallAfterValues(this, () => reached(point));
        }
    }
}
