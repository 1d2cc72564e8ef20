/*
 * Runs a server world inside this process and measures how long 200 players wait for its answers.
 * Run signs them in, lets Found make a guild of every twenty and starts a thread for each player.
 * Live sends the requests with pauses between them and returns the waits. Once all threads have
 * ended, Run merges and sorts these and judges the slowest but for one in a hundred.
 */
using System.Diagnostics;
using Server;

namespace Bench;

/// <summary>
/// A full town in the evening: 200 players in guilds of 20, with all neighbours around them. Each asks for something once a
/// second, which is ten times what players do.
/// </summary>
public sealed class TownBench : IBench
{
    private const int PLAYERS = 200;
    private const int IN_A_GUILD = 20;
    private const int ROUNDS = 3;
    private const int PAUSE = 1000;
    private const double WANTED_MILLIS = 100;

    public string Name => "town";

    public void Run(TextWriter output)
    {
        string folder = Directory.CreateTempSubdirectory("town-").FullName;
        // The block disposes of the world before the folder that holds its database is deleted.
        using (World world = new(new WorldOptions { Content = ContentFolder.Find(), File = Path.Combine(folder, "town.db") }))
        {
            Visitor[] players = [.. Enumerable.Range(0, PLAYERS).Select(i => new Visitor(world, $"device {i}").SignIn())];
            long[] guilds = [.. players.Chunk(IN_A_GUILD).Select((members, i) => Found(members, $"Guild {i}"))];
            (string Path, double Millis)[][] answers = new (string, double)[PLAYERS][];
            // Each thread writes only the slot of its own player, so the array needs no lock.
            // Whole division finds the guild: player 45 belongs to guild 45 / 20 = 2.
            Thread[] games = [.. players.Select((player, i) => new Thread(() => answers[i] = Live(player, guilds[i / IN_A_GUILD], i)))];
            Array.ForEach(games, game => game.Start());
            // The slots may be read only after this, since a player still at work has not filled
            // his.
            Array.ForEach(games, game => game.Join());

            (string Path, double Millis)[] all = [.. answers.SelectMany(it => it).OrderBy(it => it.Millis)];
            // Relies on the ascending order: of 200 * 3 * 10 = 6000 answers it takes number 5940,
            // counted from 0, which leaves 59 behind it.
            double slow = all[all.Length * 99 / 100].Millis;
            output.WriteLine($"99 of 100 answers within {slow:f1} ms, half of them within {all[all.Length / 2].Millis:f1} ms: "
                + (slow <= WANTED_MILLIS ? "good" : $"ABOVE {WANTED_MILLIS} ms"));
            // Names the five paths with the highest mean, to show where the time goes.
            foreach (var kind in all.GroupBy(it => it.Path).OrderByDescending(it => it.Average(answer => answer.Millis)).Take(5))
                output.WriteLine($"  {kind.Key}: {kind.Average(answer => answer.Millis):f1} ms");
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The first member founds the guild, and the others can send their requests only once its id
    /// is known.
    /// </summary>
    private static long Found(Visitor[] members, string name)
    {
        long guild = members[0].Ask<RSGuildCreatePacketBody>("api/department/create", new RQGuildCreatePacketBody { name = name, badge = 1 }).departmentId;
        foreach (Visitor member in members[1..])
            member.Ask<PacketBody>("api/department/request", new RQGuildRequestPacketBody { id = guild });
        return guild;
    }

    /// <summary>Plays, and looks at all that others do.</summary>
    /// <returns>How long each answer took.</returns>
    private static (string Path, double Millis)[] Live(Visitor player, long guild, int seed)
    {
        short stage = GameTables.FIRST_STAGE;
        (string Path, PacketBody Body)[] evening =
        [
            ("api/stage/start", new RQBStageStartPacketBody { stageId = stage }),
            ("api/stage/end", new RQStageEndPacketBody { stageId = stage, result = 1, starScore = 30_000 }),
            ("api/user/lobby", new RQUserLobbyPacketBody()),
            ("api/raid/list", new PacketBody()),
            ("api/raid/ranklist", new RQRaidRankListPacketBody { id = guild }),
            ("api/challenge/lobby", new PacketBody()),
            ("api/department/getinfo", new RQGuildGetInfoPacketBody { id = guild }),
            ("api/department/boardall", new RQGuildChatAllPacketBody { id = guild }),
            ("api/friend/all", new PacketBody()),
            ("api/friend/recommend", new PacketBody()),
        ];
        // Seeded with the player's number, so that players don't all pause for the same times.
        Rng moments = new((ulong)seed);
        // Ends up with 30 waits, three for each of the ten requests. Player 13 counts from 13 to
        // 42 and so begins with evening[13 % 10], the raid list.
        List<(string, double)> waits = [];
        // Nobody begins where the others do.
        for (int i = seed; i < seed + ROUNDS * evening.Length; i++)
        {
            // Drawn from a range twice as long as PAUSE, so the pauses come to about one second on
            // average.
            Thread.Sleep(moments.Int(2 * PAUSE));
            (string path, PacketBody body) = evening[i % evening.Length];
            // Started after the pause, so that only the answer is timed. It is elapsed time rather
            // than processor time, as waiting for other players' requests counts, too.
            long start = Stopwatch.GetTimestamp();
            player.Try<PacketBody>(path, body);
            waits.Add((path, Stopwatch.GetElapsedTime(start).TotalMilliseconds));
        }
        return [.. waits];
    }
}
