using System.Numerics;

namespace Engine.Nodes;

/// <summary>The seeded source of every random draw that the game's course depends on.</summary>
public sealed class Rng
{
    private ulong a, b;

    public Rng(ulong seed = 0) => Seed(seed);

    /// <summary>Starts the same row of numbers again.</summary>
    public void Seed(ulong seed)
    {
        a = Spread(seed + 0x9E3779B97F4A7C15);
        b = Spread(seed + 0x3C6EF372FE94F82A);
        if ((a | b) == 0)
            b = 1;
    }

    /// <summary>Where the row of numbers stands, so that it can go on from there another time.</summary>
    public long[] State
    {
        get => [(long)a, (long)b];
        set => (a, b) = value is [var first, var second] && (first | second) != 0
            ? ((ulong)first, (ulong)second)
            : throw new ArgumentException("This is no state.", nameof(value));
    }

    /// <summary>A whole number from 0 up to, not including, <paramref name="below"/>; 0 when that is not positive.</summary>
    public int Int(int below) => below <= 0 ? 0 : (int)(((Next() >> 32) * (ulong)below) >> 32);

    public int Int(int from, int below) => from + Int(below - from);

    /// <summary>A number between 0 and 1; both ends may come.</summary>
    public float Float() => (Next() >> 40) / (float)((1 << 24) - 1);

    public float Float(float from, float to) => from + (to - from) * Float();

    public void Shuffle<T>(IList<T> list)
    {
        for (int i = list.Count - 1; i > 0; i--)
        {
            int j = Int(i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary>Takes one of the elements out of the list.</summary>
    public T Take<T>(List<T> list)
    {
        int at = Int(list.Count);
        T taken = list[at];
        list.RemoveAt(at);
        return taken;
    }

    private ulong Next()
    {
        ulong x = a, y = b;
        ulong result = BitOperations.RotateLeft(x + y, 17) + x;
        y ^= x;
        a = BitOperations.RotateLeft(x, 49) ^ y ^ (y << 21);
        b = BitOperations.RotateLeft(y, 28);
        return result;
    }

    private static ulong Spread(ulong z)
    {
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}
