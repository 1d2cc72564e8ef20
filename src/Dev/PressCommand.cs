using System.Diagnostics;
using System.Globalization;
using Ways;

namespace Dev;

public sealed class PressCommand : ICommand
{
    private const int PRESSES = 40;

    /// <summary>Events of all kinds take their turn in these days.</summary>
    private const int DAYS = 28;
    private const int MOST_WINS = 90;

    public string Name => "press";
    public string Help => "lets players press at random while line, game and town break, and tells what they find (--seed 1 --seeds 100 --rounds 20 --company --deeds). "
        + "With --finger, one goes on clicking at one place, somewhere on the ways of ./dev walk [--size 1080x1920,1920x1080]. "
        + "With --haste LoggedOut, or --haste all, one doesn't wait for answers, each of which comes at every moment or never (--every 5)";

    public int Run(string[] arguments)
    {
        Options options = new(arguments, Help);
        ulong first = options.Has("seed") ? options.Seed : 1;
        int seeds = options.Count("seeds", 1), rounds = options.Count("rounds", 20);
        if (options["haste"] is { } way)
            return new BeingHasty(options.Count("every", 5), options.Has("deeds")).Go(way) == 0 ? 0 : 1;
        if (options.Has("finger"))
            return ClickOn(first, seeds, new ClickingOn(options.Sizes));
        int presses = 0, finds = 0;
        double played = 0;
        for (ulong seed = first; seed < first + (ulong)seeds; seed++)
        {
            long start = Stopwatch.GetTimestamp();
            using SharedTown town = new(seed, days: (int)(seed % DAYS));
            using IRandomPlay player = options.Has("company") ? new RandomCompany(town, seed) : new RandomPlayer(town, seed, won: (int)(seed * 7 % MOST_WINS));
            player.Told = options.Has("deeds") ? Console.WriteLine : null;
            string end = "home";
            try
            {
                for (int round = 0; round < rounds; round++)
                {
                    for (int i = 0; i < PRESSES; i++)
                        player.Act();
                    player.Settle();
                }
            }
            catch (DeadEndException deadEnd)
            {
                finds++;
                end = deadEnd.Message;
            }
            presses += player.Presses;
            played += player.Played;
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"seed {seed}: {player.Presses} presses, {player.Played / 60:0} min in {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s: {end}"));
        }
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{seeds} seeds, {presses} presses, {played / 3600:0.0} hours of play, {finds} finds."));
        return finds == 0 ? 0 : 1;
    }

    private static int ClickOn(ulong first, int seeds, ClickingOn finger)
    {
        for (ulong seed = first; seed < first + (ulong)seeds; seed++)
            finger.Play(seed);
        Console.WriteLine($"{seeds} seeds, {finger.Presses} presses, {finger.Finds} finds.");
        return finger.Finds == 0 ? 0 : 1;
    }
}
