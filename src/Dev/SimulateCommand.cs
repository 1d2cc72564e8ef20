using System.Globalization;
using Game.Tools;

namespace Dev;

/// <summary>Plays stages automatically and tells how hard they are.</summary>
public sealed class SimulateCommand : ICommand
{
    private const int FIRST_STAGE = 10001;
    private const string RESULTS = "artifacts/simulations";

    public string Name => "simulate";
    public string Help => "plays stages by itself (--stages 10001-10030 --plays 100 --seed 1 --threads 8 --out FOLDER; "
        + "--stars sets the scores that earn stars)";

    public int Run(string[] arguments)
    {
        Options options = new(arguments);
        string folder = options["out"] ?? RESULTS;
        ParallelSimulation simulation = new()
        {
            Stages = ReadStages(options["stages"]),
            Plays = Number(options["plays"], 100),
            Seed = (ulong)Number(options["seed"], 1),
            Threads = Number(options["threads"], Environment.ProcessorCount),
            LogFolder = folder,
        };
        Console.WriteLine($"{"stage",6} {"plays",6} {"won",5} {"stuck",6} {"mean moves left",16}");
        int played = 0, stuck = 0;
        IReadOnlyList<StageRecord> records = simulation.Run();
        foreach (StageRecord record in records)
        {
            played += record.Plays;
            stuck += record.Stuck;
            string won = record.Plays == 0 ? "-" : $"{100.0 * record.Won / record.Plays:0}%";
            Console.WriteLine(
                $"{record.Stage,6} {record.Plays,6} {won,5} {record.Stuck,6} {record.MeanLeft.ToString("0.0", CultureInfo.InvariantCulture),16}");
        }
        Console.WriteLine($"{played} plays, {stuck} stuck. The results of each play lie in {folder}.");
        if (options.Has("stars"))
            StarFile.Update(records);
        return played > 0 && stuck == 0 ? 0 : 1;
    }

    /// <summary>Reads "10001-10030", "10001,10007" or both mixed.</summary>
    private static List<int> ReadStages(string? text)
    {
        List<int> stages = [];
        foreach (string part in (text ?? $"{FIRST_STAGE}").Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] ends = part.Split('-');
            int first = Number(ends[0], FIRST_STAGE);
            int last = ends.Length > 1 ? Number(ends[1], first) : first;
            for (int stage = first; stage <= last; stage++)
                stages.Add(stage);
        }
        return stages;
    }

    private static int Number(string? text, int otherwise) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int number) && number > 0 ? number : otherwise;
}
