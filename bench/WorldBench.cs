/*
 * Measures a World inside this process: first what starting it and one login cost, then how it
 * answers many players at once. Run makes the world in a temporary folder, signs the players in
 * and lets them play twice, judging only the second time. Each player has a thread of his own, on
 * which he sends one request after another and times it.
 */
using System.Diagnostics;
using Server;

namespace Bench;

/// <summary>How quickly the world answers ten games at once that begin stages, end them and return to the lobby.</summary>
public sealed class WorldBench : IBench
{
    private const int GAMES = 10;
    private const int ROUNDS = 200;

    /// <summary>Nobody who is new presses the button sooner.</summary>
    private const int MILLIS_AT_TITLE = 1500;
    private const double WANTED_FIRST = 300;
    private const double WANTED_MILLIS = 100;
    private const double WANTED_WORK = 1;

    public string Name => "world";

    public void Run(TextWriter output)
    {
        string folder = Directory.CreateTempSubdirectory("town-").FullName;
        // Taken before the world is made, so the processor time of the first login includes the
        // world's start, while the wait below covers the login alone.
        TimeSpan before = Process.GetCurrentProcess().TotalProcessorTime;
        using (World world = new(new WorldOptions { Content = ContentFolder.Find(), File = Path.Combine(folder, "town.db") }))
        {
            Thread.Sleep(MILLIS_AT_TITLE);
            long start = Stopwatch.GetTimestamp();
            new Visitor(world).SignIn();
            double wait = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            double first = (Process.GetCurrentProcess().TotalProcessorTime - before).TotalMilliseconds;
            output.WriteLine($"the first login takes {first:f0} ms of work, {wait:f0} of them after a look at the title: "
                + (first <= WANTED_FIRST ? "good" : $"ABOVE {WANTED_FIRST} ms"));
            Visitor[] players = [.. Enumerable.Range(0, GAMES).Select(i => new Visitor(world, $"device {i}").SignIn())];
            // These times are thrown away: the first run bears the cost of compiling and first
            // use.
            Play(players);
            TimeSpan work = Process.GetCurrentProcess().TotalProcessorTime;
            double[] waits = Play(players);
            // Divides by 10 players × 200 rounds × 3 requests = 6000 answers. The visitors' own
            // work counts too, as they share the process.
            double each = (Process.GetCurrentProcess().TotalProcessorTime - work).TotalMilliseconds / waits.Length;
            // Of 6000 sorted waits this takes index 5940, so 5940 others are no longer than it.
            double slow = waits.Order().ElementAt(waits.Length * 99 / 100);
            output.WriteLine($"99 of 100 answers within {slow:f1} ms, {each:f2} ms of work each: "
                + (slow <= WANTED_MILLIS && each < WANTED_WORK ? "good" : $"ABOVE {WANTED_MILLIS} ms or {WANTED_WORK} ms"));
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Milliseconds that each answer took.</summary>
    private static double[] Play(Visitor[] players)
    {
        double[][] waits = new double[players.Length][];
        // Each thread writes only its own slot, and the slots are read after every Join, so no
        // lock is needed.
        Thread[] games = [.. players.Select((player, i) => new Thread(() => waits[i] = Play(player)))];
        Array.ForEach(games, game => game.Start());
        Array.ForEach(games, game => game.Join());
        return [.. waits.SelectMany(it => it)];
    }

    private static double[] Play(Visitor player)
    {
        List<double> waits = [];
        for (int round = 0; round < ROUNDS; round++)
        {
            // With 200 rounds each player goes through the same 100 stages twice.
            short stage = (short)(GameTables.FIRST_STAGE + round % 100);
            Ask("api/stage/start", new RQBStageStartPacketBody { stageId = stage });
            Ask("api/stage/end", new RQStageEndPacketBody { stageId = stage, result = 1, starScore = 30_000 });
            Ask("api/user/lobby", new RQUserLobbyPacketBody());
        }
        return [.. waits];

        void Ask(string path, PacketBody body)
        {
            long start = Stopwatch.GetTimestamp();
            // Try lets a refusal count as an answer; only a status other than 200 throws.
            player.Try<PacketBody>(path, body);
            waits.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }
}
