/*
 * Runs a smooth cubic through points in time, for movements that a short text can describe. The
 * constructor works out one slope for each point from the secants beside it, and At blends the two
 * points around a time with their slopes. Before the first point and after the last the value
 * stays level. Times must ascend, as At walks them from the front.
 */
namespace Engine.Tweens;

/// <summary>A value over time through given points; written as "0:0 0.6:1.1 1:1".</summary>
public sealed class Curve
{
    private readonly float[] times;
    private readonly float[] values;
    private readonly float[] slopes;

    public Curve(params (float Time, float Value)[] points)
    {
        if (points.Length == 0)
            points = [(0, 0), (1, 1)];
        times = [.. points.Select(point => point.Time)];
        values = [.. points.Select(point => point.Value)];
        slopes = new float[points.Length];
        for (int i = 0; i < points.Length; i++)
            slopes[i] = SlopeAt(i);
    }

    public static Curve Parse(string text) =>
        new([.. text.Split([' ', ';'], StringSplitOptions.RemoveEmptyEntries).Select(ParsePoint)]);

    public float At(float time)
    {
        int last = times.Length - 1;
        if (time <= times[0])
            return values[0];
        if (time >= times[last])
            return values[last];
        // The early returns keep the time below the last point, so the walk ends in bounds. A time
        // on a point starts the next stretch, which also steps over points of equal time and keeps
        // the span above zero.
        int i = 0;
        while (time >= times[i + 1])
            i++;
        float span = times[i + 1] - times[i];
        float t = (time - times[i]) / span;
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * values[i] + (t3 - 2 * t2 + t) * span * slopes[i]
            + (3 * t2 - 2 * t3) * values[i + 1] + (t3 - t2) * span * slopes[i + 1];
    }

    private static (float Time, float Value) ParsePoint(string text) =>
        text.Split(':') is [var time, var value] && Values.TryNumber(time, out float at) && Values.TryNumber(value, out float height)
            ? (at, height)
            : throw new FormatException($"'{text}' should be a time and a value such as 0.5:1");

    /// <summary>Level at peaks and valleys, so that the curve never leaves the range of its points there.</summary>
    private float SlopeAt(int i)
    {
        if (i == 0 || i == times.Length - 1)
            return times.Length == 1 ? 0 : Secant(Math.Min(i, times.Length - 2));
        float before = Secant(i - 1), after = Secant(i);
        // The harmonic mean stays near the flatter side: secants 1 and 3 give 6 / 4 = 1.5.
        // Opposite signs, or a level side, give 0, which also keeps the divisor from being zero.
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }

    private float Secant(int i) => (values[i + 1] - values[i]) / Math.Max(times[i + 1] - times[i], 1e-6f);
}
