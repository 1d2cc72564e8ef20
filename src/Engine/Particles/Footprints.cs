using System.Numerics;

namespace Engine.Particles;

/// <summary>Where a node was lately, in world space.</summary>
internal sealed class Footprints(float seconds)
{
    private readonly List<(double Time, Vector2 Place)> prints = [];

    public int Count => prints.Count;
    public (double Time, Vector2 Place) this[int index] => prints[index];

    public void Clear() => prints.Clear();

    public void Add(double time, Vector2 place)
    {
        int old = 0;
        // One older print stays, so that the tail ends where it should and not a step before.
        while (old + 1 < prints.Count && prints[old + 1].Time < time - seconds)
            old++;
        prints.RemoveRange(0, old);
        prints.Add((time, place));
    }

    public Vector2 At(double time)
    {
        if (prints.Count == 0)
            return Vector2.Zero;
        int next = 0;
        while (next < prints.Count && prints[next].Time < time)
            next++;
        if (next == prints.Count)
            return prints[^1].Place;
        if (next == 0)
            return prints[0].Place;
        var (before, after) = (prints[next - 1], prints[next]);
        return Vector2.Lerp(before.Place, after.Place, (float)((time - before.Time) / (after.Time - before.Time)));
    }
}
