using System.Globalization;
using Content;
using Game.Simulation;

namespace Dev;

/// <summary>Plays stages automatically and tells how hard they are.</summary>
public sealed class SimulateCommand : ICommand
{
    public string Name => "simulate";
    public string Help => "plays stages by itself (--stages 10001-10030 --mode hard --plays 100 --seed 1 --threads 8 --helper 110 --level 1 --out FOLDER --lively --stars). "
        + "Lively tells the share of moves that bring no goal nearer, the longest row of them, and great moments; "
        + "stars sets the scores that earn them";

    public int Run(string[] arguments)
    {
        Options options = new(arguments, Help);
        // Whoever waits an hour for results wants to know at once that they can't be kept.
        string results = options["out"] ?? Path.Combine(ContentPlaces.Find().Output, "..", "simulations");
        string folder = Directory.CreateDirectory(results).FullName;
        ParallelSimulation simulation = new()
        {
            Stages = ReadStages(options["stages"]),
            Mode = Enum.Parse<StageModeType>(options.Choice("mode", Enum.GetNames<StageModeType>().Select(name => name.ToLowerInvariant())) ?? "normal", ignoreCase: true),
            Plays = options.Count("plays", 100),
            Seed = options.Has("seed") ? options.Seed : 1,
            Threads = options.Count("threads", Environment.ProcessorCount, most: 256),
            LogFolder = folder,
            Helper = ReadHelper(options),
            IsLifeMeasured = options.Has("lively"),
        };
        Console.WriteLine($"{"stage",6} {"plays",6} {"won",5} {"stuck",6} {"mean left",10}"
            + (simulation.Helper == null ? "" : $" {"skills",7}")
            + (simulation.IsLifeMeasured ? $" {"idle",5} {"in a row",9} {"great",6}" : ""));
        int played = 0, stuck = 0;
        IReadOnlyList<StageRecord> records = simulation.Run();
        foreach (StageRecord record in records)
        {
            played += record.Plays;
            stuck += record.Stuck;
            string won = record.Plays == 0 ? "-" : $"{100.0 * record.Won / record.Plays:0}%";
            string left = record.MeanLeft.ToString("0.0", CultureInfo.InvariantCulture);
            Console.WriteLine($"{record.Stage,6} {record.Plays,6} {won,5} {record.Stuck,6} {left,10}"
                + (simulation.Helper == null ? "" : string.Create(CultureInfo.InvariantCulture, $" {(float)record.SkillUses / Math.Max(1, record.Plays),7:0.0}"))
                + (record.Life is { } life ? string.Create(CultureInfo.InvariantCulture, $" {life.Idle,5:0%} {life.Longest,9:0.0} {life.Big,6:0.0}") : ""));
        }
        Console.WriteLine($"{played} plays, {stuck} stuck. The results of each play lie in {folder}.");
        if (options.Has("stars"))
            StarFile.Update(simulation.Mode, records);
        return played > 0 && stuck == 0 ? 0 : 1;
    }

    /// <summary>Reads "10001-10030", "10001,10007" or both mixed.</summary>
    private static List<int> ReadStages(string? text)
    {
        List<int> stages = [];
        foreach (string part in (text ?? $"{GameTables.FIRST_STAGE}").Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] ends = part.Split('-');
            if (ends.Length > 2 || Number(ends[0]) is not { } first || Number(ends[^1]) is not { } last || last < first)
                throw new UsageException($"--stages wants stages like 10001-10030 or 10001,10007, not \"{part}\".");
            for (int stage = first; stage <= last; stage++)
                stages.Add(stage);
        }
        return stages;
    }

    private static CharSetData? ReadHelper(Options options)
    {
        const int MOST_LEVELS = 10;
        int level = options.Count("level", 1, most: MOST_LEVELS);
        return options.Helper is { } helper ? new CharSetData { ID = helper, level = level } : null;
    }

    private static int? Number(string text) =>
        short.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out short number) ? number : null;
}
