using System.Globalization;
using System.Numerics;
using Ways;

namespace Dev;

/// <summary>Lets a finger take over somewhere on the ways, and click on there.</summary>
internal sealed class ClickingOn(IReadOnlyList<(int Width, int Height)> sizes)
{
    private static readonly float[] Rhythms = [0.25f, 0.6f, 1.2f];

    /// <summary>Those of players. Who builds the game may click as he likes.</summary>
    private readonly KeyValuePair<string, Action<Walk>>[] ways =
        [.. WayAttribute.All().Where(way => way.Value.Method.DeclaringType != typeof(WorkshopWays))];

    /// <summary>Where each way presses.</summary>
    private readonly Dictionary<(string, (int, int)), List<Vector2>> places = [];

    public int Presses { get; private set; }
    public int Finds { get; private set; }

    public void Play(ulong seed)
    {
        Rng chance = new(seed);
        (string name, Action<Walk> way) = ways[chance.Int(ways.Length)];
        (int, int) size = sizes[chance.Int(sizes.Count)];
        float rhythm = Rhythms[chance.Int(Rhythms.Length)];
        if (!places.TryGetValue((name, size), out List<Vector2>? known))
        {
            StubbornFinger guide = new(seed, rhythm, int.MaxValue) { Window = size };
            Follow(way, guide);
            known = places[(name, size)] = guide.Places;
        }
        int start = chance.Int(Math.Max(1, known.Count));
        StubbornFinger finger = new(seed, rhythm, start)
        {
            Window = size,
            Ahead = chance.Int(2) == 0 && start + 1 < known.Count ? known[start + 1] : null,
            IsAstray = chance.Int(4) == 0,
        };
        string end = Follow(way, finger);
        Presses += finger.Presses;
        string[] finds = [.. finger.Mishaps, .. end == "" ? (string[])[] : [end]];
        Finds += finds.Length;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"seed {seed}: {name} from press {start} on, every {rhythm} s, {size}: {(finds.Length == 0 ? "nothing" : string.Join("; ", finds))}"));
        if (finds.Length > 0)
            Console.WriteLine($"  {string.Join("\n  ", finger.Course)}");
    }

    /// <returns>Why the way ended too early; empty if it didn't.</returns>
    private static string Follow(Action<Walk> way, StubbornFinger finger)
    {
        try
        {
            using Walk walk = new() { Finger = finger };
            way(walk);
            return "";
        }
        catch (TakenOverException)
        {
            return "";
        }
        catch (DeadEndException deadEnd)
        {
            return deadEnd.Message;
        }
    }
}
