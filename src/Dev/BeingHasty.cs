using System.Diagnostics;
using System.Globalization;
using Ways;

namespace Dev;

/// <summary>Lets each answer on the hasty ways come at every moment, and get lost.</summary>
/// <param name="every">Steps from one moment to the next.</param>
internal sealed class BeingHasty(int every, bool isTold)
{
    private const string ALL = "all";

    /// <summary>Seconds by which an answer is late at most. By then the player has gone on to the next scene.</summary>
    private const float LONGEST = 3;

    /// <summary>Nobody has stars and hearts for more.</summary>
    private const int TRIES_OF_ONE = 8;

    private readonly SortedDictionary<string, Action<HastyPlayer>> ways = HastyWays.All();
    private int finds;

    /// <returns>How often somebody didn't end where he wanted to.</returns>
    public int Go(string wanted)
    {
        if (wanted != ALL && !ways.ContainsKey(wanted))
            throw new UsageException($"There is no hasty way \"{wanted}\", but {string.Join(", ", ways.Keys)}.");
        foreach ((string name, Action<HastyPlayer> way) in ways.Where(way => wanted == ALL || way.Key.Equals(wanted, StringComparison.OrdinalIgnoreCase)))
            Go(name, way);
        return finds;
    }

    private void Go(string name, Action<HastyPlayer> way)
    {
        long start = Stopwatch.GetTimestamp();
        string[] calls = [];
        int tries = 0;
        Try(Fate.Kind);
        IEnumerable<Fate> fates = Enumerable.Range(0, calls.Length).SelectMany(Fates).Concat(Moments(1 + (calls.Length * Fate.LAG)).Select(Fate.After));
        foreach (Fate[] some in fates.Chunk(TRIES_OF_ONE))
            Try(some);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{name}: {calls.Length} answers, {tries} times in {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s"));

        void Try(params Fate[] fates)
        {
            SharedTown? town = null;
            HastyPlayer? player = null;
            foreach (Fate fate in fates)
            {
                tries++;
                try
                {
                    player ??= new HastyPlayer(town = new SharedTown(seed: 1)) { Told = isTold ? Console.WriteLine : null };
                    string[] called = player.Go(way, fate);
                    if (fate == Fate.Kind)
                        calls = called;
                }
                catch (DeadEndException deadEnd)
                {
                    finds++;
                    Console.WriteLine($"{name}, {calls.ElementAtOrDefault(fate.Answer)}: {deadEnd.Message}");
                    Leave();
                }
            }
            Leave();

            void Leave()
            {
                player?.Dispose();
                town?.Dispose();
                (player, town) = (null, null);
            }
        }
    }

    private static float Seconds(int steps) => steps * Engine.Nodes.App.STEP_MICROS / 1_000_000f;

    private IEnumerable<Fate> Fates(int answer)
    {
        yield return new Fate(answer, Lost: 1);
        yield return new Fate(answer, Lost: 2);
        yield return new Fate(answer, float.PositiveInfinity);
        foreach (float delay in Moments(LONGEST))
            yield return new Fate(answer, delay);
    }

    private IEnumerable<float> Moments(float last)
    {
        for (int steps = 1; Seconds(steps) < last; steps += every)
            yield return Seconds(steps);
    }
}
